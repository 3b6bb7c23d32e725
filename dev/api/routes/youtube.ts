/*
 * Imitates the video service's playlist, search and channel requests with the films in
 * `world.data`. `filmsFor` picks the texts in the asked language, `snippetOf` shapes them, and
 * `sendPageOf` cuts out the requested page. Playlist and search present the same films and differ
 * only in the form of their entries.
 */
import { send } from '../answers'
import { type App, type Ask, languageOf } from '../asking'
import type { World } from '../world'

/** The films of every feed, with texts in the asked language: they become part of longer ones. */
export const filmsFor = (c: Ask, { data }: World) =>
  data.feedFilms.map(film => ({ ...film, title: film.title[languageOf(c)], text: film.text[languageOf(c)] }))

/** The lists of the video service, forty films each. */
export function youtube(app: App, world: World) {
  // The first `&` of a title goes out as `&amp;`, so the app receives an HTML entity inside the
  // JSON.
  const snippetOf = ({ title, text, picture, created }: ReturnType<typeof filmsFor>[number]) => ({
    title: title.replace('&', '&amp;'),
    description: text,
    publishedAt: created,
    thumbnails: { medium: { url: picture }, standard: { url: picture } },
  })
  // Playlist and search must give a film the same id, so both build it here.
  const videoId = (number: number) => `dorva-film-${number}`

  // The playlist's id is not looked at: any list holds all films.
  app.get('/youtube/v3/playlistItems', c => {
    const items = filmsFor(c, world).map(film => ({
      id: `item-${film.number}`,
      snippet: { ...snippetOf(film), resourceId: { kind: 'youtube#video', videoId: videoId(film.number) } },
      contentDetails: { videoId: videoId(film.number), videoPublishedAt: film.created },
    }))
    return sendPageOf(c, items)
  })

  app.get('/youtube/v3/search', c => {
    // A search for channels finds the one channel whatever the search text, and is not paged.
    if (c.req.query('type') === 'channel')
      return send(c, { items: [{ id: { kind: 'youtube#channel', channelId }, snippet: channel.snippet }] })
    return sendPageOf(
      c,
      filmsFor(c, world).map(film => ({
        id: { kind: 'youtube#video', videoId: videoId(film.number) },
        snippet: snippetOf(film),
      })),
    )
  })

  app.get('/youtube/v3/channels', c => send(c, { items: [channel] }))
}

/**
 * Declared below their use, which works because the handlers read them only when a request
 * arrives, after the module has loaded.
 */
const channelId = 'UCdorvakaffee00000000000'
const channel = {
  id: channelId,
  snippet: { title: 'Dorva Kaffee', customUrl: 'dorva' },
  contentDetails: { relatedPlaylists: { uploads: 'UUdorvakaffee00000000000' } },
}

/** The next page's token is the place where it begins. */
function sendPageOf(c: Ask, items: object[]) {
  const start = Number(c.req.query('pageToken')) || 0
  // A missing, zero or unreadable `maxResults` means 5 entries.
  const end = start + (Number(c.req.query('maxResults')) || 5)
  // With 40 items and 15 per page, the tokens are "15" and "30"; the third page ends at 45, so its
  // token is `undefined` and disappears from the JSON, which ends the paging.
  return send(c, { items: items.slice(start, end), nextPageToken: end < items.length ? String(end) : undefined })
}
