import { pick } from '@app/framework'
import type { keepSlices } from 'brivola.persist/app/persistence'
import { storedPlaces } from 'tarvik.locations/app/state/storedPlaces'

/**
 * All that is kept from one run to the next; the access token must never get in here.
 * A slice takes back only what its own reducer takes from the REHYDRATE action.
 */
export const storedSlices: Parameters<typeof keepSlices>[0] = {
  'tarvik.auth': pick('appsettings', 'extensionsettings', 'customUserFields', 'auth.user', 'auth.members'),
  'tarvik.vrelmont': pick('navigationItems'),
  'tarvik.loyalty': pick('customerRelationship', 'userPreferredShops', 'qrCodeAnimationShowCount'),
  'tarvik.loyalty-card': pick('cards', 'card'),
  'tarvik.locations': storedPlaces,
  'tarvik.page': slice => slice,
  'brivola.cms': pick('permissionStatus'),
  'brivola.theme': pick('selectedTheme'),
  'brivola.youtube': slice => ({ videos: withoutApiKey(slice.videos) }),
  'brivola.i18n': pick('selectedLocale'),
}

/** Copies of what the server has, for a quick start or one without internet: in a full store they make room for what is worth more. */
export const storedCopies: (keyof typeof storedSlices)[] = ['tarvik.locations', 'tarvik.page', 'brivola.youtube']

/** The links and parameters of a video feed hold the API key. */
function withoutApiKey(feeds: Record<string, Record<string, unknown>> = {}) {
  const kept = Object.entries(feeds).map(([feedUrl, { links, params, ...feed }]) => [feedUrl, feed])
  return Object.fromEntries(kept)
}
