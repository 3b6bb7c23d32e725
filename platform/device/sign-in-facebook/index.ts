import type { Facebook, FacebookShareDialog } from './types'

export type { Facebook, FacebookShareDialog } from './types'

export const facebook: Facebook = process.env.EXPO_PUBLIC_DEV ? require('./dev').facebook : require('./real').facebook
export const ShareDialog: FacebookShareDialog = process.env.EXPO_PUBLIC_DEV
  ? require('./dev').ShareDialog
  : require('./real').ShareDialog
