import type { Platform } from './dev'

export type { Platform } from './dev'

export const platform: Platform = process.env.EXPO_PUBLIC_DEV ? require('./dev').platform : require('./real').platform
