export const en = { googleSignInButtonText: 'Sign in with Google', googleRegisterButtonText: 'Register with Google' }
