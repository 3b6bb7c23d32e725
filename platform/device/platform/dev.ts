import { withOverrides } from '@app/device/dev'
import { platform as real } from './real'

/** The system on which the app runs. Browsers count as Android. Always use this object to check for Android or iOS. */
export type Platform = {
  os: 'ios' | 'android'
  /** The major version of iOS, or Android's API level. */
  version: number
  browser: boolean
  tablet: boolean
}

declare module '@app/device/dev' {
  interface DevDevice {
    platform?: Partial<Platform>
  }
}

/** The system on which the app runs. Tests can override it with `devDevice.platform`. */
export const platform: Platform = withOverrides(real, () => globalThis.devDevice.platform)
