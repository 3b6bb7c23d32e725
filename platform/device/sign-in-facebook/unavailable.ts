import type { Facebook, FacebookShareDialog } from './dev'

const notAvailable = async () => {
  throw new Error('Facebook is not available')
}

/** Used in browsers, and on phones if the build isn't configured for Facebook. */
export const noFacebook: Facebook = {
  isAvailable: false,
  configure: async () => {},
  currentToken: async () => null,
  login: notAvailable,
  signOut: async () => {},
}

export const noShareDialog: FacebookShareDialog = { canShow: async () => false, show: notAvailable }
