import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { loadTexts } from '../../test/loadTexts'
import { reducer } from '../state/reducer'
import { registerResources } from '../state/resources'
import { redeemInvitation } from './redeemInvitation'

const refused = answerWith(200, { success: false, code: 'CANNOT_REDEEM_INVITE_CODE' })
const tooMany = answerWith(429, { detail: 'Request was throttled.' })
const accepted = answerWith(200, { success: true })

test.each([
  [
    'an invitation counts as accepted if the first response was lost and brought no points yet',
    [answerWith(502), refused],
    false,
  ],
  ['an invitation that the server refuses at once has failed', [refused], true],
  ["after too many requests, the app doesn't send an invitation a second time by itself", [tooMany, accepted], true],
])('%s', async (_, answers, hasFailed) => {
  jest.useFakeTimers()
  loadTexts()
  const left = [...answers]
  serve({
    '/customer-relationships/client/': answerWith(200, { points: 0 }),
    '/invite-code-redeem/': () => left.shift()!(),
  })
  startStore({ 'tarvik.loyalty': { reducer } })
  registerResources()
  const redeemed = redeemInvitation('MILA77', { isDeviceUser: false, redeemTimeout: 7 })
  await jest.advanceTimersByTimeAsync(2000)
  expect(await redeemed).toMatchObject({ hasFailed })
  jest.useRealTimers()
})
