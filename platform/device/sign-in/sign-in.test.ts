import { dev } from '@app/device/dev'
import { appleSignIn } from '@app/device/sign-in-apple'
import { facebook } from '@app/device/sign-in-facebook'
import { googleSignIn } from '@app/device/sign-in-google'
import { phoneSignIn } from '@app/device/sign-in-phone'

beforeEach(() => dev.reset())

test('cancelling a simulated sign-in has the same result as on phones', async () => {
  dev.signIn.next = 'cancel'
  await expect(appleSignIn.request()).rejects.toMatchObject({ code: '1001' })
  await expect(googleSignIn.signIn()).rejects.toMatchObject({ code: 'cancelled' })
  await expect(facebook.login()).resolves.toEqual({ isCancelled: true, token: null })
})

test('customers can only sign in by phone number with the correct code', async () => {
  const { state, verificationId } = await phoneSignIn.verify('+436601000000')
  expect(state).toBe('sent')
  await expect(phoneSignIn.signIn(verificationId, '000000')).rejects.toMatchObject({ code: 'invalid-verification-code' })
  await phoneSignIn.signIn(verificationId, '123456')
  expect(await phoneSignIn.idToken()).toBe('dev-phone:+436601000000')
})
