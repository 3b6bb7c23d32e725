export const en = {
  tokenErrorMessage: 'Facebook has not confirmed the sign-in',
  facebookLoginButtonText: 'Sign in with Facebook',
  facebookRegisterButtonText: 'Register with Facebook',
}
