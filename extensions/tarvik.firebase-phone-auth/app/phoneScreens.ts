// Both screens are in one bundle, because both need the large table of phone number rules.
import { forVisitors } from 'tarvik.auth/app/protectedScreens/forVisitors'
import PhoneNumber from './PhoneNumberScreen'

export { default as CodeVerificationScreen } from './CodeVerificationScreen'
export const PhoneNumberScreen = forVisitors(PhoneNumber)
