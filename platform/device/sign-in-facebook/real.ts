import type { Facebook, FacebookShareDialog } from './dev'

const notAvailable = async () => {
  throw new Error('Facebook is not available')
}

export const facebook: Facebook = { configure: async () => {}, currentToken: async () => null, login: notAvailable }

export const ShareDialog: FacebookShareDialog = { canShow: async () => false, show: notAvailable }
