import { include, type Style, variable } from '@app/kit'
import type { Shared } from '../shared'

/** Signing in by phone number or with an account of another service. */
export function otherAccountEntries({ buttonBorderWidth }: Shared): Style {
  const inText = { color: variable('text.color') }
  const input = { textInputStyle: { [include]: ['baseTextInputStyle'] }, textInputProps: { [include]: ['textInput'] } }

  return {
    'tarvik.firebase-phone-auth.PhoneNumberScreen': input,
    'tarvik.firebase-phone-auth.CodeVerificationScreen': { ...input, iconStyle: inText },
    'tarvik.firebase-phone-auth.CountryPickerButton': {
      countryPickerStyle: { [include]: ['countryPickerStyle'] },
      dropDownIconStyle: inText,
    },
    'tarvik.firebase-phone-auth.FirebasePhoneAuthButton': {},
    'tarvik.google-signin.VrelGoogleSigninButton': {
      googleSigninButton: {
        backgroundColor: '#fff',
        // Where buttons have no border, this white one still needs an edge: it takes the colour that fills the others.
        borderColor: variable(buttonBorderWidth === 0 ? 'primaryButtonBackgroundColor' : 'primaryButtonBorderColor'),
      },
    },
  }
}
