import type { PlayServices, Push } from './types'

export type { PlayServices, Push, RemoteMessage } from './types'

export const push: Push = process.env.EXPO_PUBLIC_DEV ? require('./dev').push : require('./real').push
export const playServices: PlayServices = process.env.EXPO_PUBLIC_DEV
  ? require('./dev').playServices
  : require('./real').playServices
