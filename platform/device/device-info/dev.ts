import { withStartValues } from '@app/device/dev'
import { deviceInfo as real } from './real'

export type DeviceInfo = {
  appName: string
  appVersion: string
  buildNumber: string
  systemName: string
  systemVersion: string
  model: string
  /** The maker's own name of the model, such as "iPhone14,2". */
  hardwareId: string
  /** "PHONE", "TABLET", "DESKTOP", "TV" or "UNKNOWN". */
  type: string
  userAgent(): Promise<string | null>
  androidId(): Promise<string | null>
  /** The token of iOS's device check; null while no package here reads it. */
  deviceToken(): Promise<string | null>
}

declare module '@app/device/dev' {
  interface DevDevice {
    deviceInfo?: Partial<DeviceInfo>
  }
}

/** The real values; those of `devDevice.deviceInfo` lie over them, at any time. */
export const deviceInfo: DeviceInfo = withStartValues(real, () => globalThis.devDevice.deviceInfo)
