import { dev } from '@app/device/dev'
import { facebook } from '@app/device/sign-in-facebook'
import { logout } from 'tarvik.auth/app/state/actions'
import { startStore } from '../../tarvik.auth/test/startStore'
import { middleware } from '..'

test('after a logout, the next customer must choose their own Facebook account', async () => {
  const store = startStore({ 'tarvik.facebook': { middleware } })
  dev.signIn.facebook = 'of the first customer'
  await store.dispatch(logout())
  expect(await facebook.currentToken()).toBeNull()
})
