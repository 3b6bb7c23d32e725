import type { Facebook, FacebookShareDialog } from './dev'

export type { Facebook, FacebookShareDialog } from './dev'

export const facebook: Facebook = process.env.EXPO_PUBLIC_DEV ? require('./dev').facebook : require('./real').facebook
export const ShareDialog: FacebookShareDialog = process.env.EXPO_PUBLIC_DEV
  ? require('./dev').ShareDialog
  : require('./real').ShareDialog
