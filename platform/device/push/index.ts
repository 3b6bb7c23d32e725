import type { PlayServices, Push } from './dev'

export type { PlayServices, Push, RemoteMessage } from './dev'

export const push: Push = process.env.EXPO_PUBLIC_DEV ? require('./dev').push : require('./real').push
export const playServices: PlayServices = process.env.EXPO_PUBLIC_DEV
  ? require('./dev').playServices
  : require('./real').playServices
