import { find, requestFailure } from '@app/resources'
import { CUSTOMER_RELATIONSHIP_SCHEMA } from 'brivola.application/app/customer/relationship'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { loadTexts } from '../../test/loadTexts'
import { reducer } from '../state/reducer'
import { registerResources } from '../state/resources'
import { askOnceMore } from './askOnceMore'

const lost = requestFailure('network')
const refused = { code: 'ALREADY_REDEEMED' }
const unknown = { message: expect.stringContaining('You may already have the Points') }

beforeAll(loadTexts)

test.each<[string, { answers: unknown[]; gained: number; hasBalance?: boolean }, object]>([
  [
    'a refused retry was granted before if points have come',
    { answers: [lost, refused], gained: 20 },
    { success: true, points: 20 },
  ],
  ['a refused retry without new points is somebody else’s', { answers: [lost, refused], gained: 0 }, refused],
  ['a refused retry without a balance is unknown', { answers: [lost, refused], gained: 20, hasBalance: false }, unknown],
  ['a granted retry', { answers: [lost, { success: true, points: 5 }], gained: 5 }, { success: true, points: 5 }],
  ['a refusal is final', { answers: [refused], gained: 20 }, refused],
])('%s', async (_, { answers, gained, hasBalance = true }, outcome) => {
  jest.useFakeTimers()
  // The till has booked points since the app loaded the balance.
  let points = 12
  serve({ '/customer-relationships/client/': () => answerWith(200, { points })() })
  const store = startStore({ 'tarvik.loyalty': { reducer } })
  registerResources()
  await store.dispatch(find(CUSTOMER_RELATIONSHIP_SCHEMA))
  points = 40
  if (!hasBalance) serve({ '/customer-relationships/client/': answerWith(500) })
  const left = [...answers]
  const request = async () => {
    const answer = left.shift() as object
    if (!left.length) points += gained
    if (answer === lost) throw lost
    return answer
  }
  const asked = askOnceMore(request, gift => ({ success: true, points: gift })).catch(error => error)
  await jest.advanceTimersByTimeAsync(2000)
  expect(await asked).toEqual(outcome)
  expect(left).toEqual([])
  jest.useRealTimers()
})
