import { phoneSignIn } from '@app/device/sign-in-phone'
import { getExtension } from '@app/framework'
import type { ComponentType } from 'react'
import type { SocialLoginButtonProps } from './loginOptions'

export type SignInButton = ComponentType<SocialLoginButtonProps> & { preload?(): Promise<void> }

const fromExtension = (id: string, name: string) => () => getExtension<Record<string, SignInButton>>(id)?.[name]
const phoneButton = fromExtension('tarvik.firebase-phone-auth', 'FirebasePhoneAuthButton')

/** The sign-in buttons of other extensions. Undefined if this build doesn't contain the button, or if it can't work here. */
export const extensionButtons = {
  facebook: fromExtension('tarvik.facebook', 'FacebookButton'),
  google: fromExtension('tarvik.google-signin', 'VrelGoogleSigninButton'),
  phone: () => (phoneSignIn.isAvailable ? phoneButton() : undefined),
  sms: fromExtension('tarvik.phone-auth', 'PhoneAuthButton'),
  oauth: fromExtension('tarvik.oauth', 'OAuthProvidersList'),
  reset: fromExtension('tarvik.client-chooser', 'LoginResetButton'),
}

export const loadExtensionButtons = () => Promise.all(Object.values(extensionButtons).map(button => button()?.preload?.()))
