import { sendRecord } from '../server/answers'
import { refuse } from '../server/refusals'
import type { App } from '../server/request'
import { sampleData } from '../server/sampleData'
import type { World } from '../server/world'

/** One picture per language, because they contain text. */
const picture = (number: number) => ({ de: `/media/banner-${number}.jpg`, en: `/media/banner-${number}-en.jpg` })

/** The client's picture slides, by key. */
const sampleBanners: Record<string, object> = {
  home: {
    id: 1,
    key: 'home',
    dimensions: { width: 1200, height: 600 },
    metadata: { autoplay: true, autoplay_timeout: 5 },
    slides: [
      {
        id: 11,
        order: 0,
        image: picture(1),
        action: {
          open_type: 'app_screen',
          screen: 'tarvik.loyalty.BountyListScreen',
          // The title for the navigation bar.
          props: { title: { de: 'Prämien', en: 'Rewards' } },
        },
      },
      { id: 12, order: 1, image: picture(2), action: { open_type: 'browser', url: '/pages/site.html' } },
      { id: 13, order: 2, image: picture(3), action: { shortcut_ids: ['menu'] } },
      { id: 14, order: 3, image: picture(4), action: { shortcut_ids: ['beans'] } },
    ],
  },
  banner1: {
    id: 2,
    key: 'banner1',
    metadata: {},
    slides: [{ id: 21, order: 0, image: picture(2), action: { url: '/pages/site.html' } }],
  },
}

export const banners = sampleData(() => sampleBanners)

export function routes(app: App, world: World) {
  app.get('/api/v1/clients/:client/app-banner/:key', c => {
    const key = c.req.param('key')
    const all = banners.of(world)
    if (!Object.hasOwn(all, key)) throw refuse(404, 'NOT_FOUND')
    return sendRecord(c, 'tarvik.vrelmont.BANNER_SCHEMA', all[key]!)
  })
}
