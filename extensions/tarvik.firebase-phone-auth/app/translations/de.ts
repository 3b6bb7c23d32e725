export const de = {
  countryPickerButton: { placeholder: 'Land eingeben' },
  errorMessages: {
    phoneNumberNotValidTitle: 'Hinweis',
    phoneNumberNotValidText: 'Die von dir eingegebene Telefonnummer ist ungültig.',
    loginErrorTitle: 'Fehler',
    loginErrorText: 'Bei der Anmeldung ist ein Fehler aufgetreten.',
    codeVerificationErrorTitle: 'Hinweis',
    codeVerificationErrorText: 'Der eingegebene Code ist ungültig oder konnte nicht verifiziert werden.',
    signInWithPhoneNumberErrorTitle: 'Fehler',
    signInWithPhoneNumberErrorText: 'Beim Versenden der SMS ist ein Fehler aufgetreten.',
  },
  registerWithFirebasePhoneAuthText: 'Mit SMS anmelden',
  phoneAuthRegisterButtonText: 'Mit SMS registrieren',
  nextButtonText: 'Fortfahren',
  phoneNumberHeadline: 'Telefonnummer eingeben',
  phoneNumberPlaceholder: 'Telefonnummer',
  verificationCodePlaceholder: 'Bestätigungscode ...',
  verificationCodeHeadline: 'Bestätigungscode eingeben',
  phoneNumberAdditionalText:
    'Bitte die Telefonnummer eingeben und auf Weiter klicken. Danach senden wir an die Nummer eine SMS mit einem Bestätigungscode, welcher dann im Anschluss eingegeben werden muss.',
  verificationCodeAdditionalText:
    'Es wurde eine SMS mit einem Bestätigungscode an die angegebene Telefonnummer gesendet. Sollte keine SMS angekommen sein, bitte sicherstellen ob die Telefonnummer korrekt eingegeben wurde.',
}
