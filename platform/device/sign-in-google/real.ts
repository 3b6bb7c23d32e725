export { noGoogleSignIn as googleSignIn } from './unavailable'
