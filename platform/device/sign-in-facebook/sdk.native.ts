import { openSystemSheet } from '@app/device/modal/systemSheet'
import { platform } from '@app/device/platform'
import {
  AccessToken,
  AuthenticationToken,
  LoginManager,
  Settings,
  type ShareContent,
  ShareDialog as SystemDialog,
} from 'react-native-fbsdk-next'
import type { Facebook, FacebookShareDialog } from './dev'

/** On iOS, the app uses Facebook's "limited login". It needs no tracking permission, and has another kind of token. */
async function readToken(): Promise<string | null> {
  if (platform.os === 'ios') return (await AuthenticationToken.getAuthenticationTokenIOS())?.authenticationToken ?? null
  return (await AccessToken.getCurrentAccessToken())?.accessToken ?? null
}

export const facebook: Facebook = {
  isAvailable: true,
  async configure({ advertiserId, autoLogEvents }) {
    Settings.setAdvertiserIDCollectionEnabled(advertiserId)
    if (platform.os === 'ios' && platform.version >= 14) await Settings.setAdvertiserTrackingEnabled(advertiserId)
    Settings.setAutoLogAppEventsEnabled(autoLogEvents)
    Settings.initializeSDK()
  },
  async currentToken() {
    // On iOS, the token can't be refreshed, and the server rejects old tokens.
    if (platform.os === 'ios') return null
    try {
      if (await readToken()) await AccessToken.refreshCurrentAccessTokenAsync()
      return await readToken()
    } catch {
      return null
    }
  },
  async login() {
    // Otherwise, Android would reject any account but the last one, even if the client's server has refused that.
    LoginManager.logOut()
    const { isCancelled } = await openSystemSheet(() => LoginManager.logInWithPermissions(['public_profile', 'email'], 'limited'))
    return { isCancelled: !!isCancelled, token: isCancelled ? null : await readToken() }
  },
  signOut: async () => LoginManager.logOut(),
}

export const ShareDialog: FacebookShareDialog = {
  canShow: content => SystemDialog.canShow(content as ShareContent),
  async show(content) {
    const { isCancelled, postId } = await openSystemSheet(() => SystemDialog.show(content as ShareContent))
    return { isCancelled: !!isCancelled, postId }
  },
}
