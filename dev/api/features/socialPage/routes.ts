import { send } from '../../server/answers'
import type { App, Context } from '../../server/request'
import type { World } from '../../server/world'
import { sendPage } from '../media/files'
import { socialPage, socialPosts } from './posts'

const client = '/api/v1/clients/:client'

/** Simulates the part of the API that returns the client's Facebook page. */
export function routes(app: App, world: World) {
  const rootOf = (path: string, page: string) => `${path.slice(0, path.indexOf('/facebook-proxy/'))}/facebook-proxy/${page}`

  app.get(`${client}/fb-page-accesstoken`, c => send(c, { success: true, accessToken: 'dev-page-token' }))
  app.get(`${client}/facebook-proxy/:page/posts`, c => sendPosts(c, world, rootOf(c.req.path, c.req.param('page'))))
  app.get(`${client}/facebook-proxy/:page/:post/comments`, c =>
    sendComments(c, world, rootOf(c.req.path, c.req.param('page')), c.req.param('post')),
  )
  app.get(`${client}/facebook-proxy/:page`, c => sendPageInfo(c, world, c.req.param('page')))
}

/** Simulates the social network itself: its API, and the web page of the client. */
export function outsideRoutes(app: App, world: World) {
  app.get('/graph/:page/posts', c => sendPosts(c, world, `/graph/${c.req.param('page')}`))
  app.get('/graph/:page/picture', c => c.redirect('/media/logo.png'))
  app.get('/graph/:page/:post/comments', c => sendComments(c, world, `/graph/${c.req.param('page')}`, c.req.param('post')))
  app.get('/graph/:page', c => sendPageInfo(c, world, c.req.param('page')))
  app.get('/social/:page', c => sendPage(c, 'social.html'))
}

const postsPerPage = 10
const commentsPerPage = 10

function pageOf<T>(c: Context, path: string, rows: T[], limit: number) {
  const offset = Number(c.req.query('offset')) || 0
  const url = new URL(c.req.url)
  const address = `${url.origin}${path}?offset=${offset + limit}`
  const hasMore = rows.length > offset + limit
  return { data: rows.slice(offset, offset + limit), paging: hasMore ? { next: address } : {} }
}

/** Returns an error if `page` is neither the name nor the id of the client's page. */
function pageMissing(page: string) {
  return page !== socialPage.id && page !== socialPage.username && { error: { message: 'There is no such page.' } }
}

function sendPageInfo(c: Context, _world: World, page: string) {
  const { username: _, ...info } = socialPage
  return send(c, pageMissing(page) || info)
}

/** `root` is the path of the page. Its last segment is the page's name or id. */
function sendPosts(c: Context, world: World, root: string) {
  const missing = pageMissing(root.slice(root.lastIndexOf('/') + 1))
  if (missing) return send(c, missing)
  const posts = socialPosts.of(world).map(({ allComments, ...post }) => {
    const rest =
      allComments.length > commentsPerPage
        ? { next: `${new URL(c.req.url).origin}${root}/${post.id}/comments?offset=${commentsPerPage}` }
        : {}
    return {
      ...post,
      comments: { data: allComments.slice(0, commentsPerPage), summary: { total_count: allComments.length }, paging: rest },
    }
  })
  return send(c, pageOf(c, `${root}/posts`, posts, postsPerPage))
}

function sendComments(c: Context, world: World, root: string, id: string) {
  const post = socialPosts.of(world).find(one => one.id === id)
  if (!post) return send(c, { error: { message: 'Unknown post.' } })
  return send(c, pageOf(c, `${root}/${id}/comments`, post.allComments, commentsPerPage))
}
