import { addControl } from '@app/device/dev'
import { mapAddress, outsideAddress } from './addresses'

export { dialledNumber, originOf, pageAddress, safeUrl, securely, webAddress } from './addresses'

export type Place = { latitude: number; longitude: number; label: string }

export type Links = {
  /** Opens an address outside the app. False: it was refused, or nothing opens it. */
  openUrl(url: string, fromSettings?: boolean): Promise<boolean>
  openMap(place: Place): Promise<boolean>
}

/** `opened`: every address that left the app. With `fail`, nothing opens it. */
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
