/*
 * Maps the keys of the onboarding and login screens to functions that return their styles. Fixed
 * parts that only name included styles are constants, while parts that read theme variables are
 * functions, so they use the theme as it is at the time of the call. Several screens share these
 * parts, and a change to one shows on all screens that use it. The registration also imports
 * wideField from here. With "satisfies", the table is checked against Entries and keeps its exact
 * keys.
 */
import {
  centredText,
  type Entries,
  fontOf,
  fontWeight,
  include,
  sized,
  textFont,
  textStyle,
  uprightTextStyle,
  variable,
  withAlpha,
} from '@app/kit'
import { StyleSheet } from 'react-native'
import { sharedValues } from '../shared'

/**
 * The phone number screens return this very object, and the code screens copy only its top level.
 * Treat it as read-only: a change at runtime would show in the other screens too.
 */
const input = { textInputStyle: { [include]: ['baseTextInputStyle'] }, textInputProps: { [include]: ['textInput'] } }

/** Styles a field that is nearly as wide as the screen. The margin leaves space for the focus frame. */
export const wideField = () => {
  // Margin and padding always add up to mediumGutter, so the text starts where it would without
  // the margin. With gutters of 8 and 16, the field has a margin of 8 and a padding of 8, and its
  // text begins at 16. The smallGutter must not exceed the mediumGutter, or the padding would be
  // negative.
  const gap = variable('smallGutter')
  return { [include]: ['textInput'], marginHorizontal: gap, paddingHorizontal: variable('mediumGutter') - gap }
}

/**
 * Kept as a function so that the colour is not fixed on import.
 */
const inText = () => ({ color: variable('text.color') })

/**
 * Entered in the table without being called, once for either phone login. A call builds a new
 * object with the current text colour for the dropdown icon.
 */
const countryButton = () => ({
  textInputStyle: { [include]: ['textInput'] },
  countryPickerStyle: { [include]: ['countryPickerStyle'] },
  dropDownIconStyle: inText(),
})

/**
 * Some screens return this as it is; others spread it first and add their own input style, which
 * leaves the shared object unchanged.
 */
const screen = { [include]: ['customLoginScreenStyles'] }

/** Styles of the onboarding and of all logins, including those made for single clients. */
export const signInEntries = {
  'tarvik.auth.OnboardingSlide': () => ({
    backgroundColor: variable('onboardingBackgroundColor'),
    image: { flex: 1, resizeMode: 'contain', width: '70%' },
    mainContent: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
    onboardingTitle: { ...uprightTextStyle('onboardingTitle'), ...centredText('onboardingTitle') },
    onboardingSubTitle: { ...uprightTextStyle('onboardingSubtitle'), ...centredText('onboardingSubtitle') },
    onboardingText: {
      ...fontOf('onboardingText'),
      ...centredText('onboardingText'),
      color: variable('onboardingText.color'),
      fontSize: variable('onboardingText.fontSize'),
      padding: 5,
    },
    titleSpacing: { marginTop: 30, marginBottom: 15, paddingHorizontal: 20 },
    textSpacing: { marginBottom: 75, paddingHorizontal: 20 },
  }),
  'tarvik.auth.LoginScreen': () => ({
    swiperDotStyle: { [include]: ['swiperDotStyle'] },
    swiperActiveDotStyle: { [include]: ['swiperActiveDotStyle'] },
  }),
  'tarvik.auth.CustomLoginScreen': () => ({
    textInputStyle: {},
    captionStyle: {},
    materialTextInput: { [include]: ['materialTextInputStyle'] },
  }),
  'tarvik.auth.withShowLicenseLink': () => {
    // Four below the normal text size, so 16 becomes 12. Both links get the same object, which
    // keeps the accessible variant identical in look.
    const smallLink = { color: variable('text.color'), fontSize: variable('text.fontSize') - 4 }
    return { link: smallLink, accessibilityLink: smallLink }
  },
  'tarvik.auth.EmailLoginScreen': () => ({ textInputStyle: wideField() }),
  'tarvik.auth.UserMergeScreen': () => ({ textInputStyle: wideField() }),
  'tarvik.auth.PasswordResetScreen': () => ({
    screen: { backgroundColor: variable('backgroundColor'), paddingHorizontal: variable('mediumGutter') },
    container: { paddingVertical: 20 },
    title: { fontSize: 22, lineHeight: 28, color: variable('featuredColor'), marginBottom: variable('mediumGutter') },
    description: {
      a: { [include]: ['htmlTagsA'], color: variable('featuredColor'), fontWeight: fontWeight('normal') },
      p: { [include]: ['htmlTagsP'], lineHeight: 22 },
    },
    button: { width: 'auto' },
    buttonText: { fontSize: 16, paddingHorizontal: 34 },
  }),
  'tarvik.auth.OTPScreen': () => ({
    contentContainer: { paddingVertical: 20 },
    textInputProps: wideField(),
    verificationCodeInput: {
      width: 200,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: variable('text.color'),
      alignSelf: 'center',
      textAlign: 'center',
    },
    iconStyle: { color: variable('text.color'), marginRight: variable('smallGutter') },
  }),
  'tarvik.firebase-phone-auth.PhoneNumberScreen': () => input,
  'tarvik.firebase-phone-auth.CodeVerificationScreen': () => ({ ...input, iconStyle: inText() }),
  'tarvik.firebase-phone-auth.CountryPickerButton': countryButton,
  'tarvik.firebase-phone-auth.FirebasePhoneAuthButton': () => ({}),
  'tarvik.phone-auth.PhoneNumberScreen': () => input,
  'tarvik.phone-auth.VerificationScreen': () => ({ ...input, iconStyle: inText() }),
  'tarvik.phone-auth.CountryPickerButton': countryButton,
  'tarvik.phone-auth.PhoneAuthButton': () => ({}),
  'tarvik.google-signin.VrelGoogleSigninButton': () => ({
    googleSigninButton: {
      backgroundColor: '#fff',
      // This white button must always have a border. If the theme's buttons have none, the border gets their background colour.
      borderColor: variable(sharedValues().buttonBorderWidth === 0 ? 'primaryButtonBackgroundColor' : 'primaryButtonBorderColor'),
    },
  }),
  'tarvik.prenol.PrenolLoginScreen': () => screen,
  'tarvik.prenol.CustomLoginScreen': () => ({ textInputStyle: { [include]: ['textInput'], flex: 1 } }),
  'tarvik.sotwe.SotweLoginScreen': () => screen,
  'tarvik.trondelvick.TrondelvickLoginScreen': () => screen,
  'tarvik.drelvani-vr.DrelvaniLoginScreen': () => {
    // Read once for text, border-box style and selection, and faded to half for the placeholder,
    // so the field follows the theme except for its fixed border colour. The transparent underline
    // matters on Android, where a text input can draw its own line, which would show inside the
    // rounded border.
    const color = variable('text.color')
    return {
      ...screen,
      textInputStyle: {
        style: { color, borderWidth: 3, borderColor: '#0092BC', borderRadius: 20 },
        placeholderTextColor: withAlpha(color, 0.5),
        selectionColor: color,
        paddingLeft: 15,
        paddingRight: 15,
        height: 55,
        underlineColorAndroid: 'transparent',
      },
    }
  },
  'tarvik.partner-card.PartnerCardLoginScreen': () => ({
    ...screen,
    textInputStyle: { [include]: ['baseTextInputStyle'] },
  }),
  'tarvik.quov.ConsentDeclarationScreen': () => ({
    title: { ...textStyle('text'), ...textFont('500'), ...sized(21), textAlign: 'center' },
  }),
} satisfies Entries
