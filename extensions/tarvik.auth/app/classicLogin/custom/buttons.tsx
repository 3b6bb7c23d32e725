import { type AnyComponent, type AnyProps, type StyleOf, Text } from '@app/kit'
import type { ReactNode } from 'react'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { extensionButtons } from '../../login/extensionButtons'
import type { LoginPieces } from '../../login/loginPieces'
import type { LegalLinks } from '../../login/withShowLicenseLink'
import { TermsButton } from '../../terms/TermsButton'
import { openAddress } from './openAddress'
import type { CustomLogin } from './useCustomLogin'

/** One component of the screen, as the client's settings describe it. */
export type Entry = AnyProps

export interface Context {
  custom: CustomLogin
  pieces: LoginPieces
  links: LegalLinks
  /** The style of the whole screen. */
  style: StyleOf<'tarvik.auth.CustomLoginScreen'>
}

export type Render = (entry: Entry, context: Context, index: number) => ReactNode

function press(entry: Entry, custom: CustomLogin) {
  if (entry.url) openAddress(entry.url, 'in the login')
  else if (entry.action === 'login-finish') custom.register(entry.params, entry.excludedFields)
  else if (entry.action === 'login-reset') custom.returnToFirstScreen()
  else custom.run(entry.actions)
}

function ActionButton({ entry, custom }: Context & { entry: Entry }) {
  const look = {
    defaultIcon: entry.defaultIcon,
    iconName: entry.iconName,
    fullWidth: entry.fullWidth ?? false,
    buttonStyle: entry.buttonStyle,
    testID: entry.testID,
    disabled: custom.isIncomplete && entry.skipDisable !== true,
  }
  const label = <Text style={entry.textStyle}>{entry.text}</Text>
  if (entry.url || entry.action !== 'login') {
    return (
      <VrelButton {...look} onPress={() => press(entry, custom)}>
        {label}
      </VrelButton>
    )
  }
  const asksTerms = entry.require_tos !== false
  return (
    <TermsButton
      {...look}
      loading={custom.isBusy}
      isReady={custom.isReady}
      skipTerms={!asksTerms}
      onAccept={() => custom.logIn(asksTerms)}
    >
      {label}
    </TermsButton>
  )
}

interface PhoneLogin {
  currentUser?: { phoneNumber?: string | null }
  idToken: string
}

/** Signs in with a verified phone number instead of the form's fields. */
function PhoneButton({ entry, custom }: Context & { entry: Entry }) {
  const Button: AnyComponent | undefined = extensionButtons.phone()
  const query = entry.action === 'firebase-phone-auth-new' ? { auth_method: 'firebase', login_only: true } : undefined
  const asksTerms = entry.require_tos !== false
  return Button ? (
    <Button
      buttonTitle={entry.text}
      iconName={entry.iconName ?? ''}
      hideIcon={entry.hideIcon ?? false}
      buttonStyle={entry.buttonStyle}
      textStyle={entry.textStyle}
      skipTos={!asksTerms}
      onTosAccepted={() => custom.run(entry.actions)}
      onFirebaseIdTokenReceived={({ currentUser, idToken }: PhoneLogin) =>
        custom.sendToken({ firebase_token: idToken, phone_number: currentUser?.phoneNumber ?? '' }, asksTerms, query)
      }
    />
  ) : null
}

function renderSmsButton({ text, textStyle, props }: Entry, { custom, pieces }: Context, index: number) {
  function finishWithPhoneAuthTokenReceived(token: string, isSignUpAllowed = false) {
    const query = { auth_method: 'sms_login', ...(!isSignUpAllowed && { login_only: true }) }
    custom.sendToken({ vrelmont_auth_token: token }, false, query).catch(() => undefined)
  }
  return pieces.renderSMSLoginButton({ text, textStyle, props: { ...props, finishWithPhoneAuthTokenReceived } }, index)
}

const buttons: Record<string, Render> = {
  'firebase-phone-auth': (entry, context) => <PhoneButton entry={entry} {...context} />,
  'firebase-phone-auth-new': (entry, context) => <PhoneButton entry={entry} {...context} />,
  'sms-login': renderSmsButton,
}

export const renderButton: Render = (entry, context, index) =>
  Object.hasOwn(buttons, entry.action) ? (
    buttons[entry.action]!(entry, context, index)
  ) : (
    <ActionButton entry={entry} {...context} />
  )
