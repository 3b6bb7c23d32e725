import { getExtensionSettings } from 'brivola.application/app/state/selectors'
import { getStore } from 'brivola.redux/app/store'
import { type ComponentType, useState } from 'react'
import { handleUserAuthenticatedFlow } from '../../gates/userAuthenticatedFlow'
import { isOffered, type LoginOption, oauthProviders, type SocialLoginButtonProps } from '../../login/loginOptions'
import { buttons } from '../../login/loginPieces'
import { explainFailure } from '../../login/useLogin'
import { getVrelSettings } from '../../state/selectors'

type Provider = [isEnabled: boolean, Button?: ComponentType<SocialLoginButtonProps>, extraProps?: SocialLoginButtonProps]

const providers: LoginOption[] = ['facebook', 'google', 'apple', 'oauth']

/** Why a button is missing stands in the log only. */
function findProvider(name: string): Provider {
  if (!name) console.warn('Expected provider name to be specified, but received: ', name)
  const option = providers.find(one => one === name)
  const state = getStore().getState()
  const auth = getVrelSettings(state, 'auth')
  if (!option || !isOffered(option, { auth, config: getExtensionSettings(state, 'tarvik.auth') })) {
    console.log(`Could not render provider ${name}. Seems like settings are not correct.`)
    return [false]
  }
  const Button = buttons[option]?.()
  if (!Button) console.log(`Could not find provider Component for the provider with name: ${name}`)
  return [true, Button, option === 'oauth' ? { providers: oauthProviders(auth?.oauth_providers) } : {}]
}

/** Whether customers can sign in with the account of another service, and the button for it. Read once. */
export const useSocialProvider = (name: string): Provider => useState(() => findProvider(name))[0]

interface LoginProviderButtonProps extends SocialLoginButtonProps {
  /** "facebook", "google", "apple" or "oauth". */
  providerName?: string
}

const finish = () => handleUserAuthenticatedFlow()
const fail = (error: unknown, provider?: string) => explainFailure(error, provider)

/** Signing in with the account of another service. What the client does not offer leaves no gap. */
export function LoginProviderButton({ providerName = '', ...props }: LoginProviderButtonProps) {
  const [, Button, extraProps] = useSocialProvider(providerName)
  const callbacks = { finishLogin: finish, onLoginSuccess: finish, handleLoginFailed: fail, onLoginFailed: fail }
  return Button ? <Button {...callbacks} {...props} {...extraProps} /> : null
}
