import { askForAccount } from '@app/device/sign-in/askForAccount'
import type { Facebook, FacebookShareDialog } from './types'

export type { Facebook, FacebookShareDialog } from './types'

let token: string | null = null

export const facebook: Facebook = {
  configure: async () => {},
  currentToken: async () => token,
  async login() {
    const answer = askForAccount('Facebook')
    if (answer.outcome === 'fail') throw new Error('Sign-in with Facebook has failed')
    token = answer.outcome === 'token' ? answer.token : null
    return { isCancelled: answer.outcome === 'cancel', token }
  },
}

export const ShareDialog: FacebookShareDialog = {
  canShow: async () => true,
  async show() {
    const isShared = globalThis.confirm?.('Share on Facebook?') ?? true
    return isShared ? { isCancelled: false, postId: 'dev-post' } : { isCancelled: true }
  },
}
