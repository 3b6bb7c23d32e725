import { addControl } from '@app/device/dev'
import { mapAddress, outsideAddress } from './addresses'

export { dialledNumber, encoded, originOf, pageAddress, safeUrl, webAddress, withHttps } from './addresses'

/** Needs a position or an address. */
export type Place = { latitude?: number; longitude?: number; address?: string; name?: string }

export type Links = {
  /**
   * Opens a link outside the app. Resolves with false if the link isn't allowed, or if no app can open it. If the device has no app
   * for emails or calls, shows the email address or number instead.
   */
  openUrl(url: string, fromSettings?: boolean): Promise<boolean>
  openMap(place: Place): Promise<boolean>
}

/** For tests. `opened` lists all opened addresses. While `fail` is true, no app can open links. */
type LinksControl = { opened: string[]; fail: boolean }

declare module '@app/device/dev' {
  interface Dev {
    links: LinksControl
  }
}

const control = addControl('links', () => ({ opened: [], fail: false }))

export const openUrl: Links['openUrl'] = async (url, fromSettings) => {
  const address = outsideAddress(url, fromSettings)
  if (!address || control.fail) return false
  control.opened.push(address)
  return true
}

export const openMap: Links['openMap'] = place => openUrl(mapAddress.android(place))
