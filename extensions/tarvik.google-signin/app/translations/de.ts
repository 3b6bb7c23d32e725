export const de = { googleSignInButtonText: 'Mit Google anmelden', googleRegisterButtonText: 'Mit Google registrieren' }
