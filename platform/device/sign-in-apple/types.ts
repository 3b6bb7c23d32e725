export type FullName = { givenName: string | null; familyName: string | null }

/** Sign-in with Apple. Apple only provides the customer's name on their first sign-in. */
export type AppleSignIn = {
  /** True if this build supports sign-in with Apple. */
  isAvailable: boolean
  /** Shows Apple's sign-in. Rejects with a `SignInFailure`. */
  request(): Promise<{ identityToken: string; authorizationCode?: string | null; fullName?: FullName | null }>
}

/** Apple's error codes: "1001" cancelled, "1002" invalid response, "1003" not handled, "1004" failed, "1000" any other error. */
export class SignInFailure extends Error {
  constructor(readonly code: '1000' | '1001' | '1002' | '1003' | '1004') {
    super(`Sign-in with Apple ended with ${code}`)
  }
}
