import { storage } from '@app/device/storage'
import { runExclusively } from '@app/device/turns'
import { beforeLogout } from 'tarvik.auth/app/session/beforeLogout'

export const WEB_VIEW_API_ASYNC_KEY = 'WEB_VIEW_API'

/** All pages of the client share their stored values. Pages of other origins only see their own. */
export interface PageOrigin {
  origin: string
  isClientPage: boolean
}

export const storageKey = (key: unknown, { origin, isClientPage }: PageOrigin): string =>
  `${WEB_VIEW_API_ASYNC_KEY}.${isClientPage ? '' : `${origin} `}${key}`

/**
 * Limit for the values of all pages together, in characters. The app's storage holds a few million, and must always have room for
 * vouchers.
 */
const ROOM = 500_000
/** Other companies' pages can only fill half of the storage. The rest is for the client's own pages. */
const ROOM_FOR_OTHERS = ROOM / 2

const isPageKey = (key: string) => key.startsWith(WEB_VIEW_API_ASYNC_KEY)

export const keepForPage = (key: string, text: string, { isClientPage }: PageOrigin): Promise<void> =>
  runExclusively(WEB_VIEW_API_ASYNC_KEY, async () => {
    const others = (await storage.getAllKeys()).filter(name => isPageKey(name) && name !== key)
    const entries = [...(await storage.multiGet(others)), [key, text]]
    const size = entries.reduce((sum, entry) => sum + entry.join('').length, 0)
    if (size > (isClientPage ? ROOM : ROOM_FOR_OTHERS)) throw new Error('There is no room left')
    await storage.setItem(key, text)
  })

/** Deletes all values of pages at logout, because they belong to the customer. */
export const logoutMiddleware = beforeLogout('Error clearing WebView API AsyncStorage', async () => {
  await storage.multiRemove((await storage.getAllKeys()).filter(isPageKey))
})
