export const en = {
  countryPickerButton: { placeholder: 'Search for country' },
  errorMessages: {
    phoneNumberNotValidTitle: 'Info',
    phoneNumberNotValidText: 'The given phone number is not valid',
    loginErrorTitle: 'Error',
    loginErrorText: 'An error ocurred while signing in',
    codeVerificationErrorTitle: 'Info',
    codeVerificationErrorText: 'The given verification code is not valid and could not be verified',
    signInWithPhoneNumberErrorTitle: 'Error',
    signInWithPhoneNumberErrorText: 'An error ocurred while trying to send a SMS',
  },
  registerWithFirebasePhoneAuthText: 'Sign in with SMS',
  phoneAuthRegisterButtonText: 'Register with SMS',
  nextButtonText: 'Continue',
  phoneNumberHeadline: 'Enter phone number',
  phoneNumberPlaceholder: 'Phone number',
  verificationCodePlaceholder: 'Verification code ...',
  verificationCodeHeadline: 'Enter your verification code',
  phoneNumberAdditionalText:
    'Please enter your phone number and click on Continue. Afterwards we will send you a verification code via SMS. This code needs to be entered in the next step.',
  verificationCodeAdditionalText:
    'We sent an SMS with the verification code and your phone number. In case you do not receive an SMS, please make sure that the phone number is correct.',
}
