import { pick } from '@app/framework'
import type { AnyRecord, Collection } from '@app/resources'
import type { keepSlices } from 'brivola.persist/app/persistence'
import { storedPlaces } from 'tarvik.locations/app/state/storedPlaces'

/**
 * The parts of the store that are kept on the device. They must never contain the access token. Each reducer decides in its
 * REHYDRATE case what it restores.
 */
export const storedSlices: Parameters<typeof keepSlices>[0] = {
  'tarvik.auth': pick('appsettings', 'extensionsettings', 'customUserFields', 'auth.user', 'auth.members'),
  'tarvik.vrelmont': pick('navigationItems'),
  'tarvik.loyalty': pick('customerRelationship', 'userPreferredShops', 'qrCodeAnimationShowCount'),
  'tarvik.loyalty-card': pick('cards', 'card'),
  'tarvik.locations': storedPlaces,
  'tarvik.page': withoutDeletedPages,
  'brivola.cms': pick('permissionStatus'),
  'brivola.theme': pick('selectedTheme'),
  'brivola.youtube': slice => ({ videos: withoutApiKey(slice.videos) }),
  // The language of the stored places and pages. `tarvik.vrelmont/app/state/reducerParts.ts` only restores them in this language.
  'brivola.i18n': pick('selectedLocale'),
}

/**
 * Copies of the server's data, stored so that the app starts fast and works offline. If the storage is full, they are deleted
 * first.
 */
export const storedCopies: (keyof typeof storedSlices)[] = ['tarvik.locations', 'tarvik.page', 'brivola.youtube']

/** Only keeps pages that are part of a list. Otherwise, all pages that the client has ever published would stay on the device. */
function withoutDeletedPages({ data = {}, filteredPages = {}, ...others }: AnyRecord) {
  const listed = new Set(Object.values<Collection>(filteredPages).flatMap(({ ids }) => ids.map(String)))
  return { ...others, filteredPages, data: Object.fromEntries(Object.entries(data).filter(([id]) => listed.has(id))) }
}

/** Removes the links and parameters of video feeds, because they contain the API key. */
function withoutApiKey(feeds: Record<string, Record<string, unknown>> = {}) {
  const kept = Object.entries(feeds).map(([feedUrl, { links, params, ...feed }]) => [feedUrl, feed])
  return Object.fromEntries(kept)
}
