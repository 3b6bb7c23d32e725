import type { AppleSignIn } from './types'

export type { AppleSignIn, FullName } from './types'

export const appleSignIn: AppleSignIn = process.env.EXPO_PUBLIC_DEV ? require('./dev').appleSignIn : require('./real').appleSignIn
