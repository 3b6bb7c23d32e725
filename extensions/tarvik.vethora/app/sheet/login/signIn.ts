import { type Entries, fontWeight, include, variable } from '@app/kit'
import { StyleSheet } from 'react-native'

/** The screens on which a customer signs in, and those that help him when he cannot. */
export const signInEntries: Entries = {
  'tarvik.auth.LoginScreen': () => ({
    swiperDotStyle: { [include]: ['swiperDotStyle'] },
    swiperActiveDotStyle: { [include]: ['swiperActiveDotStyle'] },
  }),
  'tarvik.auth.CustomLoginScreen': () => ({ materialTextInput: { [include]: ['materialTextInputStyle'] } }),
  'tarvik.auth.withShowLicenseLink': () => {
    const smallLink = { color: variable('text.color'), fontSize: variable('text.fontSize') - 4 }
    return { link: smallLink, accessibilityLink: smallLink }
  },
  'tarvik.auth.EmailLoginScreen': () => ({ textInputStyle: { [include]: ['textInput'] } }),
  'tarvik.auth.UserMergeScreen': () => ({ textInputStyle: { [include]: ['textInput'] } }),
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
    textInputProps: { [include]: ['textInput'] },
    verificationCodeInput: {
      width: 200,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: variable('text.color'),
      alignSelf: 'center',
      textAlign: 'center',
    },
    iconStyle: { color: variable('text.color'), marginRight: variable('smallGutter') },
  }),
}
