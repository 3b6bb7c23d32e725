import { Text, View } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { I18n } from 'brivola.i18n/app/I18n'
import { goBack } from 'brivola.navigation/app/routing/container'
import { openInModal } from 'brivola.navigation/app/routing/stacks'
import { getStore } from 'brivola.redux/app/store'
import { type ComponentType, useState } from 'react'
import type { VrelButtonProps } from 'tarvik.core-ui/app/buttons/VrelButton'
import { LoginPictures } from '../login/LoginPictures'
import { getLoginSettings, isOffered, type LoginOption, oauthProviders, type SocialLoginButtonProps } from '../login/loginOptions'
import { buttons, externalButtonCallbacks } from '../login/loginPieces'
import { explainFailure } from '../login/useLogin'
import { ext } from '../names'
import { TermsButton } from '../terms/TermsButton'
import type { ActionData } from './buttons/useButtonAction'
import { Link, type LinkProps } from './layout'

interface ImageSwiperProps {
  images?: string[]
  size?: string
  style?: { wrapper?: object }
  id?: string
}

/** Shows the client's pictures one after the other. */
export const ImageSwiper = ({ images = [], size, style, id = 'loginFlow.imageSwiper' }: ImageSwiperProps) =>
  images.length > 0 ? (
    <View testID={id} style={style?.wrapper}>
      <LoginPictures images={images} size={size} />
    </View>
  ) : null

/** Opens the choice of language. Hidden unless the client offers it before login. */
export function LanguageButton({ actionData = { screen: ext('SelectLanguageScreen') }, ...props }: Partial<LinkProps>) {
  const [isShown] = useState(() => getVrelSettings(getStore().getState(), 'auth')?.choose_language_before_signup === true)
  return isShown ? (
    <Link translationKey="loginScreen.chooseLocale" actionType="NAVIGATE_TO_BRIVOLA_MODAL" actionData={actionData} {...props} />
  ) : null
}

type Provider = [isEnabled: boolean, Button?: ComponentType<SocialLoginButtonProps>, extraProps?: SocialLoginButtonProps]

const providers: LoginOption[] = ['facebook', 'google', 'apple', 'oauth']

function findProvider(name: string): Provider {
  const option = providers.find(one => one === name)
  if (!option) console.warn(`There is no login provider with the name "${name}".`)
  const settings = getLoginSettings(getStore().getState())
  if (!option || !isOffered(option, settings)) return [false]
  const Button = buttons[option]?.()
  if (!Button) console.log(`This build has no button for the login provider "${name}".`)
  return [true, Button, option === 'oauth' ? { providers: oauthProviders(settings.auth?.oauth_providers) } : {}]
}

/** Finds the login button of a provider such as "google", if the client offers it. */
export const useSocialProvider = (name: string): Provider => useState(() => findProvider(name))[0]

interface LoginProviderButtonProps extends SocialLoginButtonProps {
  /** "facebook", "google", "apple" or "oauth". */
  providerName?: string
}

const fail = (error: unknown, provider?: string) => explainFailure(error, provider)

/** Signs customers in with their account at another service. Draws nothing if the client doesn't offer it. */
export function LoginProviderButton({ providerName = '', ...props }: LoginProviderButtonProps) {
  const [, Button, extraProps] = useSocialProvider(providerName)
  return Button ? (
    <Button {...externalButtonCallbacks} handleLoginFailed={fail} onLoginFailed={fail} {...props} {...extraProps} />
  ) : null
}

interface LegacyFirebasePhoneAuthButtonProps extends Partial<VrelButtonProps> {
  actionData?: ActionData
  text?: string
  /** The text's translation key, including the extension's name. */
  translationKey?: string
  textProps?: object
}

/**
 * Asks the customer to accept the terms, then opens the classic login's screen for phone numbers. Draws nothing where that can't
 * work, such as in browsers.
 */
export function LegacyFirebasePhoneAuthButton(props: LegacyFirebasePhoneAuthButtonProps) {
  const { actionData, text, textProps, ...own } = props
  const { translationKey = 'tarvik.firebase-phone-auth.registerWithFirebasePhoneAuthText', ...button } = own
  const open = () =>
    openInModal('tarvik.firebase-phone-auth.PhoneNumberScreen', {
      ...actionData?.params,
      isLoginFlow: true,
      hasAgreed: true,
      handleLoginFailed: (error: unknown, provider?: string) => explainFailure(error, provider, goBack),
    })
  return buttons.phone?.() ? (
    <TermsButton fullWidth iconName="sms_login" {...button} onAccept={open}>
      <Text {...textProps}>{text || I18n.t(translationKey)}</Text>
    </TermsButton>
  ) : null
}
