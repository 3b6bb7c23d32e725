import { storage } from '@app/device/storage'
import { getAllShortcuts } from 'brivola.application/app/state/selectors'
import { getStore } from 'brivola.redux/app/store'
import { beforeLogout } from 'tarvik.auth/app/session/beforeLogout'

export const WEB_VIEW_API_ASYNC_KEY = 'WEB_VIEW_API'

const parse = (url: unknown): URL | undefined => (typeof url === 'string' && URL.canParse(url) ? new URL(url) : undefined)
const hostOf = ({ host }: URL) => host.replace(/^www\./, '')

/** Pages that the client's shortcuts open, and those on hosts below theirs, are the client's own. */
export function isClientPage(url: string): boolean {
  const page = parse(url)
  return getAllShortcuts(getStore().getState()).some(({ settings }) => {
    const named = parse(settings?.url)
    if (!page || !named || page.protocol !== named.protocol) return false
    return hostOf(page) === hostOf(named) || hostOf(page).endsWith(`.${hostOf(named)}`)
  })
}

/** The client's pages share their values; any other page has values of its own. */
export const storageKey = (key: unknown, origin: string, isShared: boolean): string =>
  `${WEB_VIEW_API_ASYNC_KEY}.${isShared ? '' : `${origin} `}${key}`

/** What pages have kept belongs to the customer who leaves. */
export const logoutMiddleware = beforeLogout('Error clearing WebView API AsyncStorage', async () => {
  const keys = await storage.getAllKeys()
  await storage.multiRemove(keys.filter(key => key.startsWith(WEB_VIEW_API_ASYNC_KEY)))
})
