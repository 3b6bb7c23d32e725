import { fontWeight, include, type Style, variable } from '@app/kit'
import { StyleSheet } from 'react-native'

/** The screens on which a customer signs in, and those that help him when he cannot. */
export function signInEntries(): Style {
  const textColor = variable('text.color')
  const featuredColor = variable('featuredColor')
  const mediumGutter = variable('mediumGutter')
  const smallLink = { color: textColor, fontSize: variable('text.fontSize') - 4 }

  return {
    'tarvik.auth.LoginScreen': {
      swiperDotStyle: { [include]: ['swiperDotStyle'] },
      swiperActiveDotStyle: { [include]: ['swiperActiveDotStyle'] },
    },
    'tarvik.auth.CustomLoginScreen': { materialTextInput: { [include]: ['materialTextInputStyle'] } },
    'tarvik.auth.withShowLicenseLink': { link: smallLink, accessibilityLink: smallLink },
    'tarvik.auth.EmailLoginScreen': { textInputStyle: { [include]: ['textInput'] } },
    'tarvik.auth.UserMergeScreen': { textInputStyle: { [include]: ['textInput'] } },
    'tarvik.auth.PasswordResetScreen': {
      screen: { backgroundColor: variable('backgroundColor'), paddingHorizontal: mediumGutter },
      container: { paddingVertical: 20 },
      title: { fontSize: 22, lineHeight: 28, color: featuredColor, marginBottom: mediumGutter },
      description: {
        a: { [include]: ['htmlTagsA'], color: featuredColor, fontWeight: fontWeight('normal') },
        p: { [include]: ['htmlTagsP'], lineHeight: 22 },
      },
      button: { width: 'auto' },
      buttonText: { fontSize: 16, paddingHorizontal: 34 },
    },
    'tarvik.auth.OTPScreen': {
      contentContainer: { paddingVertical: 20 },
      textInputProps: { [include]: ['textInput'] },
      verificationCodeInput: {
        width: 200,
        borderBottomWidth: StyleSheet.hairlineWidth,
        borderBottomColor: textColor,
        alignSelf: 'center',
        textAlign: 'center',
      },
      iconStyle: { color: textColor, marginRight: variable('smallGutter') },
    },
  }
}
