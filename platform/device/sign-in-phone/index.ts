import type { PhoneSignIn } from './types'

export type { PhoneSignIn, PhoneStep } from './types'

export const phoneSignIn: PhoneSignIn = process.env.EXPO_PUBLIC_DEV ? require('./dev').phoneSignIn : require('./real').phoneSignIn
