import { addControl } from '@app/device/dev'
import { mapAddress } from './mapAddress'
import { safeUrl } from './safeUrl'
import type { Links } from './types'

export { safeUrl } from './safeUrl'
export type { Links, Place } from './types'

/** `opened`: every address that left the app. With `fail`, nothing opens it. */
type LinksControl = { opened: string[]; fail: boolean }

declare module '@app/device/dev' {
  interface Dev {
    links: LinksControl
  }
}

const control = addControl('links', () => ({ opened: [], fail: false }))

export const openUrl: Links['openUrl'] = async (url, fromSettings) => {
  const address = safeUrl(url, fromSettings)
  if (!address || control.fail) return false
  control.opened.push(address)
  return true
}

export const openMap: Links['openMap'] = place => openUrl(mapAddress.android(place))
