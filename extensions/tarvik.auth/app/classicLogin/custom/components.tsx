import { Caption, Divider, getFontStyles, Image, SectionHeader, Text, TextInput, TouchableOpacity, View } from '@app/kit'
import dayjs from 'dayjs'
import { VrelDatePicker } from '../../fields/VrelDatePicker'
import { PasswordResetLink } from '../PasswordResetLink'
import { type Context, type Entry, type Render, renderButton } from './buttons'
import { openAddress } from './openAddress'

const fontOf = ({ fontFamily, fontWeight }: Entry = {}) => getFontStyles(fontFamily, fontWeight)

const Input = ({ entry, custom, style }: Context & { entry: Entry }) => (
  <TextInput
    {...style.textInputStyle}
    kind="compact"
    autoCapitalize={entry['auto-capitalize'] ?? 'sentences'}
    keyboardType={entry['keyboard-type']}
    secureTextEntry={entry['secure-text-entry'] ?? false}
    testID={entry.testID}
    accessibilityLabel={entry.placeholder}
    placeholder={entry.placeholder}
    value={custom.valueOf(entry['state-key'], entry.value)}
    onChangeText={(text: string) => custom.change(entry['state-key'], entry.value, text)}
    style={{ ...(entry.materialDesign && style.materialTextInput), ...entry.style }}
  />
)

const DateField = ({ entry, custom }: Context & { entry: Entry }) => (
  <VrelDatePicker
    testID={entry.testID}
    accessibilityLabel={entry.placeholder}
    placeholder={entry.placeholder ?? ''}
    date={custom.valueOf(entry['state-key'], entry.value)}
    // Always in this format, because the clients' servers don't know those of other countries.
    onDateChange={(_, day) => custom.change(entry['state-key'], entry.value, dayjs(day).format('DD.MM.YYYY'))}
    onClear={() => custom.change(entry['state-key'], entry.value, '')}
    style={{
      dateTouchBody: entry.dateTouchBodyStyle ?? {},
      dateInput: entry.dateInputStyle ?? {},
      placeholderText: entry.placeholderTextStyle ?? {},
    }}
  />
)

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

/** The components that clients can put on the screen, by type. */
const components: Record<string, Render> = {
  input: (entry, context) => <Input entry={entry} {...context} />,
  'date-picker': (entry, context) => <DateField entry={entry} {...context} />,
  button: renderButton,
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
  'section-header': ({ text }) => <SectionHeader>{text}</SectionHeader>,
}

/** Draws nothing for a type that this version of the app doesn't know. */
export const renderEntry: Render = (entry, context, index) =>
  Object.hasOwn(components, entry.type) ? components[entry.type]!(entry, context, index) : null
