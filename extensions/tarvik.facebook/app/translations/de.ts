export const de = {
  loginCancelErrorMessage: 'Login wurde abgebrochen.',
  tokenErrorMessage: 'Facebook hat die Anmeldung nicht bestätigt.',
  facebookLoginButtonText: 'Mit Facebook anmelden',
  facebookRegisterButtonText: 'Mit Facebook registrieren',
}
