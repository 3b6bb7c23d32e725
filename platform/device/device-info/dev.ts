import { withOverrides } from '@app/device/dev'
import { deviceInfo as real } from './real'

export type DeviceInfo = {
  appName: string
  /** The app's id in the stores, such as "example.dorva.app". Empty in browsers. */
  appId: string
  appVersion: string
  buildNumber: string
  systemName: string
  systemVersion: string
  model: string
  /** The manufacturer's name for the model, such as "iPhone14,2". */
  hardwareId: string
  /** "PHONE", "TABLET", "DESKTOP", "TV" or "UNKNOWN". */
  type: string
  userAgent(): Promise<string | null>
  androidId(): Promise<string | null>
  /** The token of Apple's DeviceCheck service. Always null, because no installed package provides it. */
  deviceToken(): Promise<string | null>
}

declare module '@app/device/dev' {
  interface DevDevice {
    deviceInfo?: Partial<DeviceInfo>
  }
}

/** Data about the device and the app. Tests can override it with `devDevice.deviceInfo`. */
export const deviceInfo: DeviceInfo = withOverrides(real, () => globalThis.devDevice.deviceInfo)
