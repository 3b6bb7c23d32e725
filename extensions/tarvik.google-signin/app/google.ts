import { googleSignIn } from '@app/device/sign-in-google'
import { getVrelSettings } from '@app/settings/selectors'
import type { AuthSettings } from '@app/settings/server'
import { beforeLogout } from 'tarvik.auth/app/session/beforeLogout'

export const configureGoogleSignIn = (settings?: AuthSettings) =>
  googleSignIn.configure(settings?.google_login?.web_client_id ?? '')

/** Also signs out of Google at logout, so that the next customer on this phone can choose their own account. */
export const logoutMiddleware = beforeLogout('The Google account was not signed out', async state => {
  const isSignedIn = await googleSignIn.isSignedIn()
  configureGoogleSignIn(getVrelSettings(state, 'auth'))
  if (isSignedIn) await googleSignIn.signOut()
})
