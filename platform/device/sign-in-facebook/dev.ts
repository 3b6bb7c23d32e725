import { askForAccount, signInControl } from '@app/device/sign-in/askForAccount'

export type Facebook = {
  /** True if this build is configured for sign-in with Facebook. */
  isAvailable: boolean
  configure(options: { advertiserId: boolean; autoLogEvents: boolean }): Promise<void>
  /** Refreshes the customer's token and returns it. Returns null if there is none, or if it can't be refreshed. */
  currentToken(): Promise<string | null>
  login(): Promise<{ isCancelled: boolean; token: string | null }>
  signOut(): Promise<void>
}

export type FacebookShareDialog = {
  canShow(content: object): Promise<boolean>
  show(content: object): Promise<{ isCancelled: boolean; postId?: string }>
}

export const facebook: Facebook = {
  isAvailable: true,
  configure: async () => {},
  currentToken: async () => signInControl.facebook,
  async login() {
    const answer = askForAccount('Facebook')
    if (answer.outcome === 'fail') throw new Error('Sign-in with Facebook has failed')
    signInControl.facebook = answer.token || null
    return { isCancelled: answer.outcome === 'cancel', token: signInControl.facebook }
  },
  async signOut() {
    signInControl.facebook = null
  },
}

export const ShareDialog: FacebookShareDialog = {
  canShow: async () => true,
  async show() {
    const isShared = globalThis.confirm?.('Share on Facebook?') ?? true
    return isShared ? { isCancelled: false, postId: 'dev-post' } : { isCancelled: true }
  },
}
