import type { DeviceInfo } from './types'

export type { DeviceInfo } from './types'

export const deviceInfo: DeviceInfo = process.env.EXPO_PUBLIC_DEV ? require('./dev').deviceInfo : require('./real').deviceInfo
