import { withStartValues } from '@app/device/dev'
import { platform as real } from './real'
import type { Platform } from './types'

declare module '@app/device/dev' {
  interface DevDevice {
    platform?: Partial<Platform>
  }
}

/** The real values; those of `devDevice.platform` lie over them, at any time. */
export const platform: Platform = withStartValues(real, () => globalThis.devDevice.platform)
