/*
 * Offers the social network's page, posts and comments under the client's own API, through the
 * same `socialFeed` helpers as the outside host.
 */
import { send } from '../answers'
import type { App } from '../asking'
import type { World } from '../world'
import { sendComments, sendPageInfo, sendPosts } from './socialFeed'

const client = '/api/v1/clients/:client'

/** The client's page in a social network, handed on by the maker's API. */
export function social(app: App, world: World) {
  // Cuts the request's path down to the page, keeping the client in it:
  // `/api/v1/clients/a/facebook-proxy/b/posts` becomes `/api/v1/clients/a/facebook-proxy/b`.
  // Addresses of further pages are built on this.
  const rootOf = (path: string, page: string) => `${path.slice(0, path.indexOf('/facebook-proxy/'))}/facebook-proxy/${page}`

  app.get(`${client}/fb-page-accesstoken`, c => send(c, { success: true, accessToken: 'dev-page-token' }))
  app.get(`${client}/facebook-proxy/:page/posts`, c => sendPosts(c, world, rootOf(c.req.path, c.req.param('page'))))
  app.get(`${client}/facebook-proxy/:page/:post/comments`, c =>
    sendComments(c, world, rootOf(c.req.path, c.req.param('page')), c.req.param('post')),
  )
  app.get(`${client}/facebook-proxy/:page`, c => sendPageInfo(c, world, c.req.param('page')))
}
