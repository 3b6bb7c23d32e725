export const de = {
  tokenErrorMessage: 'Facebook hat die Anmeldung nicht bestätigt.',
  facebookLoginButtonText: 'Mit Facebook anmelden',
  facebookRegisterButtonText: 'Mit Facebook registrieren',
}
