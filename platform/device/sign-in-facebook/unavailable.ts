import type { Facebook, FacebookShareDialog } from './dev'

const notAvailable = async () => {
  throw new Error('Facebook is not available')
}

/** The answers of a browser, or of a phone whose build has no account for it. */
export const noFacebook: Facebook = {
  isAvailable: false,
  configure: async () => {},
  currentToken: async () => null,
  login: notAvailable,
}

export const noShareDialog: FacebookShareDialog = { canShow: async () => false, show: notAvailable }
