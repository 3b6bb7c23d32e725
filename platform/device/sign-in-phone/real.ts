export { noPhoneSignIn as phoneSignIn } from './unavailable'
