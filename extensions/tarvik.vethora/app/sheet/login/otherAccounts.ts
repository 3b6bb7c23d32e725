import { type Entries, include, variable } from '@app/kit'
import { sharedValues } from '../shared'

const input = { textInputStyle: { [include]: ['baseTextInputStyle'] }, textInputProps: { [include]: ['textInput'] } }

const inText = () => ({ color: variable('text.color') })

const countryButton = () => ({
  textInputStyle: { [include]: ['textInput'] },
  countryPickerStyle: { [include]: ['countryPickerStyle'] },
  dropDownIconStyle: inText(),
})

/** Signing in by phone number or with an account of another service. */
export const otherAccountEntries: Entries = {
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
      // Where buttons have no border, this white one still needs an edge: it takes the colour that fills the others.
      borderColor: variable(sharedValues().buttonBorderWidth === 0 ? 'primaryButtonBackgroundColor' : 'primaryButtonBorderColor'),
    },
  }),
}
