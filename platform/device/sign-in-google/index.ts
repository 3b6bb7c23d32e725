import type { GoogleSignIn } from './types'

export type { GoogleSignIn } from './types'

export const googleSignIn: GoogleSignIn = process.env.EXPO_PUBLIC_DEV
  ? require('./dev').googleSignIn
  : require('./real').googleSignIn
