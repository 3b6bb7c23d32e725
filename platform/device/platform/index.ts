import type { Platform } from './types'

export type { Platform } from './types'

export const platform: Platform = process.env.EXPO_PUBLIC_DEV ? require('./dev').platform : require('./real').platform
