import { withStartValues } from '@app/device/dev'
import { deviceInfo as real } from './real'
import type { DeviceInfo } from './types'

declare module '@app/device/dev' {
  interface DevDevice {
    deviceInfo?: Partial<DeviceInfo>
  }
}

/** The real values; those of `devDevice.deviceInfo` lie over them, at any time. */
export const deviceInfo: DeviceInfo = withStartValues(real, () => globalThis.devDevice.deviceInfo)
