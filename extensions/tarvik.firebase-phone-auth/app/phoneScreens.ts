// One bundle for both screens: they share the rules for phone numbers of all countries, which are too large for the first load.
import { forVisitors } from 'tarvik.auth/app/protectedScreens/forVisitors'
import PhoneNumber from './PhoneNumberScreen'

export { default as CodeVerificationScreen } from './CodeVerificationScreen'
export const PhoneNumberScreen = forVisitors(PhoneNumber)
