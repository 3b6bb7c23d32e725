import { accounts, blockedIdentifiers, customerCards } from './accounts'
import { banners } from './banners'
import { customFields } from './customFields'
import { appSettings, settings } from './settings'
import { systemStatus } from './systemStatus'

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
}
