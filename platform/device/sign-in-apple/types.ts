export type FullName = { givenName: string | null; familyName: string | null }

/** Apple provides the name only on the very first sign-in. */
export type AppleSignIn = {
  /** True if this build has an account for the service. */
  isAvailable: boolean
  /** Rejects with a `SignInFailure`. */
  request(): Promise<{ identityToken: string; authorizationCode?: string | null; fullName?: FullName | null }>
}

/** Apple's error codes: "1001" cancelled, "1002" invalid response, "1003" not handled, "1004" failed, "1000" anything else. */
export class SignInFailure extends Error {
  constructor(readonly code: '1000' | '1001' | '1002' | '1003' | '1004') {
    super(`Sign-in with Apple ended with ${code}`)
  }
}
