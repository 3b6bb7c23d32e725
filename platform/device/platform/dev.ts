import { withStartValues } from '@app/device/dev'
import { platform as real } from './real'

/** Decides every "on Android" and "on iOS" of the app; the browser counts as Android. */
export type Platform = {
  os: 'ios' | 'android'
  /** iOS: the major version. Android: the API level. */
  version: number
  browser: boolean
  tablet: boolean
}

declare module '@app/device/dev' {
  interface DevDevice {
    platform?: Partial<Platform>
  }
}

/** The real values; those of `devDevice.platform` lie over them, at any time. */
export const platform: Platform = withStartValues(real, () => globalThis.devDevice.platform)
