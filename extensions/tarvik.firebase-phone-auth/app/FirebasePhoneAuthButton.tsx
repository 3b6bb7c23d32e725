import { bindStyle, Text } from '@app/kit'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import type { SocialLoginButtonProps } from 'tarvik.auth/app/login/loginOptions'
import { TermsButton } from 'tarvik.auth/app/terms/TermsButton'
import { ext } from './names'
import { t } from './texts'
import type { PhoneNumberParams } from './usePhoneSignIn'

type FirebasePhoneAuthButtonProps = SocialLoginButtonProps &
  PhoneNumberParams & {
    skipTos?: boolean
    onTosAccepted?: () => void
    iconName?: string
    hideIcon?: boolean
  }

/** Opens the sign-in by phone number once the customer has accepted the terms. */
export const FirebasePhoneAuthButton = bindStyle(ext('FirebasePhoneAuthButton'))<FirebasePhoneAuthButtonProps>(props => {
  const { handleLoginFailed, handleSignUpFailed, onFirebaseIdTokenReceived } = props
  const { signUpEnabled = true, iconName = 'sms_login' } = props
  function open() {
    props.onTosAccepted?.()
    const callbacks = { handleLoginFailed, handleSignUpFailed, onFirebaseIdTokenReceived }
    NavigationStacks.openStack(
      NAV_APP_SCREENS_STACK,
      { ...callbacks, signUpEnabled, hasAgreed: !props.skipTos },
      ext('PhoneNumberScreen'),
    )
  }
  const signInText = props.buttonTitle || t('registerWithFirebasePhoneAuthText')
  return (
    <TermsButton
      testID="auth.phoneButton"
      skipTerms={props.skipTos}
      buttonStyle={props.buttonStyle}
      iconName={iconName}
      iconStyle={props.iconStyle}
      defaultIcon={props.hideIcon ? undefined : 'activity'}
      viewStyle={props.viewStyle}
      floatingIcon={props.floatingIcon}
      styleName={props.styleName}
      onAccept={open}
    >
      <Text style={props.textStyle}>{props.showRegisterMessage ? t('phoneAuthRegisterButtonText') : signInText}</Text>
    </TermsButton>
  )
})
