// One file for both: the rules of all countries' numbers, which they share, must not come with the app's first load.
import { forVisitors } from 'tarvik.auth/app/protectedScreens/forVisitors'
import PhoneNumber from './PhoneNumberScreen'

export { default as CodeVerificationScreen } from './CodeVerificationScreen'
export const PhoneNumberScreen = forVisitors(PhoneNumber)
