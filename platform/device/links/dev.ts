import { addControl } from '@app/device/dev'
import { mapAddress, outsideAddress } from './addresses'

export { dialledNumber, originOf, pageAddress, safeUrl, webAddress, withHttps } from './addresses'

export type Place = { latitude: number; longitude: number; label: string }

export type Links = {
  /** Opens an address outside the app. Resolves with false if the address isn't allowed, or no app can open it. */
  openUrl(url: string, fromSettings?: boolean): Promise<boolean>
  openMap(place: Place): Promise<boolean>
}

/** `opened` contains all addresses that were opened. If `fail` is true, no app can open them. */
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
