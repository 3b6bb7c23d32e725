import { signInAsync } from 'expo-apple-authentication'
import { appleSignIn } from './real'

jest.mock('expo-apple-authentication', () => ({ AppleAuthenticationScope: {}, signInAsync: jest.fn() }))

test("the customer's name is also there in a second attempt, although Apple only sends it once", async () => {
  const signIn = async (user: string, givenName: string | null) => {
    const answer = { user, identityToken: 'token', fullName: { givenName, familyName: null } }
    jest.mocked(signInAsync).mockResolvedValueOnce(answer as never)
    return (await appleSignIn.request()).fullName?.givenName
  }
  expect(await signIn('ida', 'Ida')).toBe('Ida')
  expect(await signIn('nora', null)).toBeUndefined()
  expect(await signIn('ida', null)).toBe('Ida')
})
