import { withStartValues } from '@app/device/dev'
import { platform as real } from './real'

/** All checks for Android or iOS in the app use these values. Browsers count as Android. */
export type Platform = {
  os: 'ios' | 'android'
  /** On iOS the major version, on Android the API level. */
  version: number
  browser: boolean
  tablet: boolean
}

declare module '@app/device/dev' {
  interface DevDevice {
    platform?: Partial<Platform>
  }
}

/** The real values. `devDevice.platform` can override them at any time. */
export const platform: Platform = withStartValues(real, () => globalThis.devDevice.platform)
