// One file for both: the rules of all countries' numbers, which they share, must not come with the app's first load.
export { default as CodeVerificationScreen } from './CodeVerificationScreen'
export { default as PhoneNumberScreen } from './PhoneNumberScreen'
