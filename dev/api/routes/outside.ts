/*
 * Imitates foreign services with local data: feeds, the social network, a PDF viewer and picture
 * resizing. Films come from `filmsFor`, the same source the video service uses, and posts from the
 * helpers in `socialFeed`, which the client's own API shares. Only the path given as root differs
 * there, so that links to further pages lead back to this host.
 */
import { sendAllLanguages, sendList } from '../answers'
import type { App } from '../asking'
import type { World } from '../world'
import { files, sendPage } from './files'
import { sendComments, sendPageInfo, sendPosts } from './socialFeed'
import { filmsFor, youtube } from './youtube'

/** Every host that is not the maker's: status service, feeds, the social network and small web services. */
export function outside(app: App, world: World) {
  app.get('/:client/status-check.json', c => sendAllLanguages(c, world.data.systemStatus))

  // The feed's address only decides how films are played; every address gets the same films, and a
  // missing one counts as an ordinary feed.
  app.get('/v1/apps/:app/proxy/resources/:schema', c =>
    sendList(c, c.req.param('schema'), feedItems(filmsFor(c, world), c.req.query('filter[url]') ?? '')),
  )

  youtube(app, world)

  app.get('/graph/:page/posts', c => sendPosts(c, world, `/graph/${c.req.param('page')}`))
  app.get('/graph/:page/picture', c => c.redirect('/media/logo.png'))
  app.get('/graph/:page/:post/comments', c => sendComments(c, world, `/graph/${c.req.param('page')}`, c.req.param('post')))
  app.get('/graph/:page', c => sendPageInfo(c, world, c.req.param('page')))
  app.get('/social/:page', c => sendPage(c, 'social.html'))

  app.get('/pdf-viewer/index.html', c => sendPage(c, 'pdf-viewer.html'))
  // Nothing is resized: the request is redirected to the picture itself, or to the logo when `src`
  // is missing.
  app.get('/resize', c => c.redirect(c.req.query('src') ?? '/media/logo.png'))
  files(app)
}

/** Films behind an address of Vimeo are played in its own player, those of other feeds as files. */
function feedItems(films: ReturnType<typeof filmsFor>, url: string) {
  const isVimeo = /vimeo/i.test(url)
  // Film 3 of a Vimeo feed gets the id `vimeo-3` and the player address ending in 76979873. The id
  // in the body's `attachment` tag must equal that of the video attachment, as it is the only link
  // between them.
  return films.map(({ number, title, text, picture, created }) => ({
    id: `${isVimeo ? 'vimeo' : 'rss'}-${number}`,
    title,
    timeCreated: created,
    summary: text,
    body: `<attachment id="film-${number}" type="video"></attachment><p>${text}</p>`,
    videoAttachments: [
      {
        id: `film-${number}`,
        src: isVimeo ? `https://player.vimeo.com/video/${76979870 + number}` : '/media/pouring.webm',
        thumbnailUrl: picture,
      },
    ],
    imageAttachments: [{ id: `picture-${number}`, src: picture }],
  }))
}
