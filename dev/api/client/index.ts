import { accounts, blockedIdentifiers, customerCards } from './accounts'
import { banners } from './banners'
import { belongings } from './belongings'
import { categories } from './categories'
import { cmsInstances, cmsModels } from './cms'
import { coupons } from './coupons'
import { customFields } from './customFields'
import { events } from './events'
import { feedFilms, socialPage, socialPosts } from './feeds'
import { forms } from './forms'
import { articles } from './news'
import { about, appPages, infoPage } from './pages'
import { placeCategories, places } from './places'
import { pointPools } from './pointPools'
import { contests, rewards } from './rewards'
import { appSettings, settings } from './settings'
import { systemStatus } from './systemStatus'
import { videos } from './videos'

/** When a kind of content last changed: a tab with newer content gets a dot. */
const lastChanges: Record<string, string> = { rewards: '@-2d', messages: '@-3h' }

/** All sample data of the café chain "Dorva": one file a subject, gathered here. `world.data` is a copy of it. */
export const client = {
  accounts,
  blockedIdentifiers,
  customerCards,
  settings,
  appSettings,
  customFields,
  banners,
  lastChanges,
  systemStatus,
  belongings,
  pointPools,
  rewards,
  contests,
  coupons,
  /** Texts of the fiscal receipts that have been credited. */
  redeemedReceipts: [] as string[],
  forms,
  places,
  placeCategories,
  categories,
  events,
  articles,
  videos,
  about,
  infoPage,
  appPages,
  cmsModels,
  cmsInstances,
  socialPage,
  socialPosts,
  feedFilms,
}
