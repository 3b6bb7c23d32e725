import { hasFirebase } from '@app/device/firebase'
import type { PhoneSignIn } from './types'
import { noPhoneSignIn } from './unavailable'

export const phoneSignIn: PhoneSignIn = hasFirebase() ? require('./sdk').phoneSignIn : noPhoneSignIn
