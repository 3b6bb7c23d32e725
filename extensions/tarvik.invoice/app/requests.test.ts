import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { reducer } from 'tarvik.loyalty/app/state/reducer'
import { registerResources } from 'tarvik.loyalty/app/state/resources'
import { loadTexts } from 'tarvik.loyalty/test/loadTexts'
import { redeemFiscalReceipt } from './requests'

beforeAll(loadTexts)

test.each([
  [
    'customers see that they may already have the points for a retried receipt',
    'ALREADY_REDEEMED',
    { message: expect.stringContaining('You may already have the Points') },
  ],
  ['customers see why a retried receipt was refused', 'RKSV_EXPIRED', { code: 'RKSV_EXPIRED' }],
])('%s', async (_, code, outcome) => {
  jest.useFakeTimers()
  startStore({ 'tarvik.loyalty': { reducer } })
  registerResources()
  const answers = [() => Promise.reject(new TypeError('Network request failed')), answerWith(400, { success: false, code })]
  serve({
    // A shop's own points aren't part of this balance.
    '/customer-relationships/client/': answerWith(200, { points: 12 }),
    'rksv-redeem': () => answers.shift()!(),
  })
  const redeemed = redeemFiscalReceipt({ receipt: 'R1' }).catch(error => error)
  await jest.advanceTimersByTimeAsync(2000)
  expect(await redeemed).toMatchObject(outcome)
  expect(answers).toEqual([])
  jest.useRealTimers()
})
