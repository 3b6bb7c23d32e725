export type FullName = { givenName: string | null; familyName: string | null }

/** Rejects with a `SignInFailure`. The name comes with the very first sign-in only. */
export type AppleSignIn = {
  /** Whether this build has an account for it. */
  isAvailable: boolean
  request(): Promise<{ identityToken: string; authorizationCode?: string | null; fullName?: FullName | null }>
}

/** "1001" cancelled, "1002" invalid response, "1003" not handled, "1004" failed, "1000" all else. */
export class SignInFailure extends Error {
  constructor(readonly code: '1000' | '1001' | '1002' | '1003' | '1004') {
    super(`Sign-in with Apple ended with ${code}`)
  }
}
