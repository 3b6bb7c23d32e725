import { storage } from '@app/device/storage'
import { beforeLogout } from 'tarvik.auth/app/session/beforeLogout'

export const WEB_VIEW_API_ASYNC_KEY = 'WEB_VIEW_API'

/** The client's pages share their values; any other page has values of its own. */
export const storageKey = (key: unknown, origin: string, isShared: boolean): string =>
  `${WEB_VIEW_API_ASYNC_KEY}.${isShared ? '' : `${origin} `}${key}`

/** What pages have kept belongs to the customer who leaves. */
export const logoutMiddleware = beforeLogout('Error clearing WebView API AsyncStorage', async () => {
  const keys = await storage.getAllKeys()
  await storage.multiRemove(keys.filter(key => key.startsWith(WEB_VIEW_API_ASYNC_KEY)))
})
