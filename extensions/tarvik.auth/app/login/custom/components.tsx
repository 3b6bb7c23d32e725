import { getExtension } from '@app/framework'
import { Caption, Divider, Image, Text, TextInput, TouchableOpacity, View } from '@app/kit'
import type { ComponentType, ReactNode } from 'react'
import { getFontStyles } from 'tarvik.vethora/app/fonts/getFontStyles'
import { VrelButton } from 'tarvik.vrelmont/app/buttons/VrelButton'
import { VrelDatePicker } from '../../fields/VrelDatePicker'
import { TermsButton } from '../../terms/TermsButton'
import type { LoginPieces } from '../loginPieces'
import { PasswordResetLink } from '../PasswordResetLink'
import type { LegalLinks } from '../withShowLicenseLink'
import { openAddress } from './openAddress'
import type { CustomLogin } from './useCustomLogin'

/** One part of a configured screen, as the client's settings describe it. */
export type Entry = Record<string, any>

export interface Context {
  custom: CustomLogin
  pieces: LoginPieces
  links: LegalLinks
  /** Of the screen's style entry. */
  style: any
  setIsAuthenticating: (isBusy: boolean) => void
}

const fontOf = ({ fontFamily, fontWeight }: Entry = {}) => getFontStyles(fontFamily, fontWeight)

const Input = ({ entry, custom, style }: Context & { entry: Entry }) => (
  <TextInput
    {...style.textInputStyle}
    autoCorrect={false}
    autoCapitalize={entry['auto-capitalize'] ?? 'sentences'}
    keyboardType={entry['keyboard-type']}
    secureTextEntry={entry['secure-text-entry'] ?? false}
    returnKeyType="done"
    testID={entry.testID}
    accessibilityLabel={entry.placeholder}
    placeholder={entry.placeholder}
    value={custom.valueOf(entry['state-key'], entry.value)}
    onChangeText={(text: string) => custom.change(entry['state-key'], entry.value, text.replace(/\s/g, ''))}
    style={{ ...(entry.materialDesign && style.materialTextInput), ...entry.style }}
  />
)

const DateField = ({ entry, custom }: Context & { entry: Entry }) => (
  <VrelDatePicker
    testID={entry.testID}
    accessibilityLabel={entry.placeholder}
    placeholder={entry.placeholder ?? ''}
    date={custom.valueOf(entry['state-key'], entry.value)}
    onDateChange={text => custom.change(entry['state-key'], entry.value, text)}
    style={{
      dateTouchBody: entry.dateTouchBodyStyle ?? {},
      dateInput: entry.dateInputStyle ?? {},
      placeholderText: entry.placeholderTextStyle ?? {},
    }}
  />
)

function press(entry: Entry, custom: CustomLogin) {
  if (entry.url) openAddress(entry.url, 'in the login')
  else if (entry.action === 'login-finish') custom.register(entry.params, entry.excludedFields)
  else if (entry.action === 'login-reset') custom.leaveFollowUps()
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
  return (
    <TermsButton {...look} isReady={custom.isReady} skipTerms={entry.require_tos === false} onAccept={custom.logIn}>
      {label}
    </TermsButton>
  )
}

/** Signs in with the number's token instead of what is typed. */
function PhoneButton({ entry, custom, setIsAuthenticating }: Context & { entry: Entry }) {
  const extension = getExtension<{ FirebasePhoneAuthButton?: ComponentType<any> }>('tarvik.firebase-phone-auth')
  const Button = extension?.FirebasePhoneAuthButton
  const query = entry.action === 'firebase-phone-auth-new' ? { auth_method: 'firebase', login_only: true } : undefined
  return Button ? (
    <Button
      buttonTitle={entry.text}
      iconName={entry.iconName ?? ''}
      defaultIcon={entry.defaultIcon}
      hideIcon={entry.hideIcon ?? false}
      buttonStyle={entry.buttonStyle}
      textStyle={entry.textStyle}
      skipTos={entry.require_tos === false}
      setIsAuthenticating={setIsAuthenticating}
      onTosAccepted={() => custom.run(entry.actions)}
      onFirebaseIdTokenReceived={({ currentUser, idToken }: any) =>
        custom.sendToken({ firebase_token: idToken, phone_number: currentUser?.phoneNumber ?? '' }, query)
      }
    />
  ) : null
}

function renderSmsButton({ text, textStyle, props }: Entry, { custom, pieces }: Context, index: number) {
  const finishWithPhoneAuthTokenReceived = (token: string, isSignUpAllowed = false) =>
    custom.sendToken({ vrelmont_auth_token: token }, { auth_method: 'sms_login', ...(!isSignUpAllowed && { login_only: true }) })
  return pieces.renderSMSLoginButton({ text, textStyle, props: { ...props, finishWithPhoneAuthTokenReceived } }, index)
}

const growing = { flex: 1 }

const LineDivider = ({ text, textStyle, dividerStyle }: Entry) =>
  text ? (
    <View styleName="horizontal v-center h-center">
      <Divider styleName="line" style={{ ...growing, ...dividerStyle }} />
      <Text style={{ marginHorizontal: 10, ...textStyle, ...fontOf(textStyle) }}>{text}</Text>
      <Divider styleName="line" style={{ ...growing, ...dividerStyle }} />
    </View>
  ) : (
    <Divider styleName="line" style={dividerStyle} />
  )

type Render = (entry: Entry, context: Context, index: number) => ReactNode

const buttons: Record<string, Render> = {
  'firebase-phone-auth': (entry, context) => <PhoneButton entry={entry} {...context} />,
  'firebase-phone-auth-new': (entry, context) => <PhoneButton entry={entry} {...context} />,
  'sms-login': renderSmsButton,
}

/** What a configured screen may consist of, by the entry's type. */
const components: Record<string, Render> = {
  input: (entry, context) => <Input entry={entry} {...context} />,
  'date-picker': (entry, context) => <DateField entry={entry} {...context} />,
  button: (entry, context, index) =>
    Object.hasOwn(buttons, entry.action) ? (
      buttons[entry.action]!(entry, context, index)
    ) : (
      <ActionButton entry={entry} {...context} />
    ),
  'apple-login': (_, { pieces }) => pieces.renderAppleLogin(),
  'facebook-login': (_, { pieces }) => pieces.renderFacebookLogin(),
  'google-sign-in': (_, { pieces }) => pieces.renderGoogleSigninButton(),
  'email-register-button': ({ text, textStyle, props }, { pieces }, index) =>
    pieces.renderRegisterButton({ text, textStyle, props }, index),
  'login-component': (_, { pieces }) => pieces.renderLoginComponent(),
  'language-picker': (_, { pieces }) => pieces.renderLanguageButton(),
  license: ({ style }, { links }) => (
    <>
      {links.showLicenseLink(style)}
      {links.showAccessibilityStatementLink()}
    </>
  ),
  'password-reset': () => <PasswordResetLink />,
  link: ({ url, text }, { style }) => (
    <TouchableOpacity accessibilityRole="link" style={{ paddingVertical: 12 }} onPress={() => openAddress(url, 'in the login')}>
      <Caption styleName="h-center" style={style.captionStyle}>
        {text}
      </Caption>
    </TouchableOpacity>
  ),
  text: ({ value, props }) =>
    !!value && (
      <Text {...props} style={{ ...props?.style, ...fontOf(props?.style) }}>
        {value}
      </Text>
    ),
  image: ({ image_url: uri, props }) =>
    !!uri && <Image accessible={false} {...props} source={{ uri }} style={{ alignSelf: 'center', ...props?.style }} />,
  divider: entry => <LineDivider {...entry} />,
  gutter: ({ height = 0 }) => <View style={{ height }} />,
  'section-header': ({ text }) => (
    <Divider styleName="section-header">
      <Caption>{text}</Caption>
    </Divider>
  ),
}

/** Nothing for a type that this version of the app does not know. */
export const renderEntry: Render = (entry, context, index) =>
  Object.hasOwn(components, entry.type) ? components[entry.type]!(entry, context, index) : null
