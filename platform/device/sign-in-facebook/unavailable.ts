import type { Facebook, FacebookShareDialog } from './dev'

const notAvailable = async () => {
  throw new Error('Facebook is not available')
}

/** For browsers, and for phones whose build has no account for Facebook. */
export const noFacebook: Facebook = {
  isAvailable: false,
  configure: async () => {},
  currentToken: async () => null,
  login: notAvailable,
}

export const noShareDialog: FacebookShareDialog = { canShow: async () => false, show: notAvailable }
