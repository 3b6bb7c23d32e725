import { send, sendList } from '../server/answers'
import { type App, type Context, languageOf } from '../server/request'
import { sampleData } from '../server/sampleData'
import type { World } from '../server/world'
import { films } from './videos'

type Films = ReturnType<typeof filmsFor>

/** The entries of every video feed, at least forty. The client's videos are repeated to fill them. */
const feedFilms = sampleData(({ rows = 0 }) =>
  Array.from({ length: Math.max(40, rows) }, (_, i) => {
    const [, picture, title, text] = films[i % films.length]
    return {
      number: i + 1,
      title: i < films.length ? title : { de: `${title.de} (kurz)`, en: `${title.en} (short)` },
      picture: `/media/${picture}.jpg`,
      text,
      created: `@-${1 + i * 4}d 10:00`,
    }
  }),
)

/** Returns the films with their texts in the requested language. */
const filmsFor = (c: Context, world: World) =>
  feedFilms.of(world).map(film => ({ ...film, title: film.title[languageOf(c)], text: film.text[languageOf(c)] }))

/** Simulates the video service, and a proxy that reads video feeds from other servers. */
export function outsideRoutes(app: App, world: World) {
  app.get('/v1/apps/:app/proxy/resources/:schema', c =>
    sendList(c, c.req.param('schema'), feedItems(filmsFor(c, world), c.req.query('filter[url]') ?? '')),
  )

  const snippetOf = ({ title, text, picture, created }: Films[number]) => ({
    title: title.replace('&', '&amp;'),
    description: `${text}\n\nhttps://dorva.example/filme`,
    publishedAt: created,
    thumbnails: { medium: { url: picture }, standard: { url: picture } },
  })
  const videoId = (number: number) => `dorva-film-${number}`

  app.get('/youtube/v3/playlistItems', c => {
    const items = filmsFor(c, world).map(film => ({
      id: `item-${film.number}`,
      snippet: { ...snippetOf(film), resourceId: { kind: 'youtube#video', videoId: videoId(film.number) } },
      contentDetails: { videoId: videoId(film.number), videoPublishedAt: film.created },
    }))
    return sendPageOf(c, items)
  })

  app.get('/youtube/v3/search', c => {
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

const channelId = 'UCdorvakaffee00000000000'
const channel = {
  id: channelId,
  snippet: { title: 'Dorva Kaffee', customUrl: 'dorva' },
  contentDetails: { relatedPlaylists: { uploads: 'UUdorvakaffee00000000000' } },
}

/** Sends one page of the items. The token of the next page is the index of its first item. */
function sendPageOf(c: Context, items: object[]) {
  const start = Number(c.req.query('pageToken')) || 0
  const end = start + (Number(c.req.query('maxResults')) || 5)
  return send(c, { items: items.slice(start, end), nextPageToken: end < items.length ? String(end) : undefined })
}

/** Videos in Vimeo feeds are shown in Vimeo's player, all others as video files. */
function feedItems(films: Films, url: string) {
  const isVimeo = /vimeo/i.test(url)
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
