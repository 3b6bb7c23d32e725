import { storage } from '@app/device/storage'
import { inTurn } from '@app/device/turns'
import { beforeLogout } from 'tarvik.auth/app/session/beforeLogout'

export const WEB_VIEW_API_ASYNC_KEY = 'WEB_VIEW_API'

/** Who keeps a value: the client's pages share theirs, any other page has values of its own. */
export interface Keeper {
  origin: string
  isClientPage: boolean
}

export const storageKey = (key: unknown, { origin, isClientPage }: Keeper): string =>
  `${WEB_VIEW_API_ASYNC_KEY}.${isClientPage ? '' : `${origin} `}${key}`

/** In characters, of all pages together. The whole app has a few million, and vouchers must find room there. */
const ROOM = 500_000
/** Others leave the client's pages the rest. */
const ROOM_FOR_OTHERS = ROOM / 2

const isPagesOwn = (key: string) => key.startsWith(WEB_VIEW_API_ASYNC_KEY)

export const keepForPage = (key: string, text: string, { isClientPage }: Keeper): Promise<void> =>
  inTurn(WEB_VIEW_API_ASYNC_KEY, async () => {
    const others = (await storage.getAllKeys()).filter(name => isPagesOwn(name) && name !== key)
    const entries = [...(await storage.multiGet(others)), [key, text]]
    const size = entries.reduce((sum, entry) => sum + entry.join('').length, 0)
    if (size > (isClientPage ? ROOM : ROOM_FOR_OTHERS)) throw new Error('There is no room left')
    await storage.setItem(key, text)
  })

/** What pages have kept belongs to the customer who leaves. */
export const logoutMiddleware = beforeLogout('Error clearing WebView API AsyncStorage', async () => {
  await storage.multiRemove((await storage.getAllKeys()).filter(isPagesOwn))
})
