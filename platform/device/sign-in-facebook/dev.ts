import { askForAccount, signInControl } from '@app/device/sign-in/askForAccount'
import type { Facebook, FacebookShareDialog } from './types'

export type { Facebook, FacebookShareDialog } from './types'

export const facebook: Facebook = {
  configure: async () => {},
  currentToken: async () => signInControl.facebook,
  async login() {
    const answer = askForAccount('Facebook')
    if (answer.outcome === 'fail') throw new Error('Sign-in with Facebook has failed')
    signInControl.facebook = answer.token || null
    return { isCancelled: answer.outcome === 'cancel', token: signInControl.facebook }
  },
}

export const ShareDialog: FacebookShareDialog = {
  canShow: async () => true,
  async show() {
    const isShared = globalThis.confirm?.('Share on Facebook?') ?? true
    return isShared ? { isCancelled: false, postId: 'dev-post' } : { isCancelled: true }
  },
}
