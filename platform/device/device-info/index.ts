import type { DeviceInfo } from './dev'

export type { DeviceInfo } from './dev'

export const deviceInfo: DeviceInfo = process.env.EXPO_PUBLIC_DEV ? require('./dev').deviceInfo : require('./real').deviceInfo
