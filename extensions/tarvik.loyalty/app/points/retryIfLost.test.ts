import { find, isBusy, requestFailure } from '@app/resources'
import { CUSTOMER_RELATIONSHIP_SCHEMA, getCustomerRelationship } from 'brivola.application/app/customer/relationship'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { loadTexts } from '../../test/loadTexts'
import { reducer } from '../state/reducer'
import { registerResources } from '../state/resources'
import { retryIfLost, watchPoints } from './retryIfLost'

const lost = requestFailure('network')
const offline = requestFailure('offline')
const refused = { code: 'ALREADY_REDEEMED' }
const unknown = { code: 'MAYBE_RECEIVED', message: expect.stringContaining('You may already have the Points') }

beforeAll(loadTexts)

test.each<[string, { answers: unknown[]; gained: number; hasBalance?: boolean | 'later' }, object]>([
  [
    'an unanswered request to collect points counts as successful if the balance has risen',
    { answers: [lost, refused], gained: 20 },
    { success: true, points: 20 },
  ],
  [
    'an unanswered request to collect points counts as failed if the balance is unchanged',
    { answers: [lost, refused], gained: 0 },
    refused,
  ],
  [
    "the outcome of an unanswered request to collect points is unknown if the balance can't be loaded",
    { answers: [lost, refused], gained: 20, hasBalance: false },
    unknown,
  ],
  [
    'without a connection, customers read that, and not that they may already have the points',
    { answers: [offline], gained: 0, hasBalance: false },
    { message: expect.stringContaining('No internet connection') },
  ],
  [
    'if the phone wrongly reports no connection, an unanswered request to collect points is sent again',
    { answers: [offline, refused], gained: 20 },
    { success: true, points: 20 },
  ],
  [
    'if the connection comes back after the first try to collect points, the request is sent again',
    { answers: [offline, { success: true, points: 5 }], gained: 5, hasBalance: 'later' },
    { success: true, points: 5 },
  ],
  [
    "if nothing answers, the request isn't sent again, so that customers don't wait twice as long",
    { answers: [requestFailure('timeout')], gained: 0, hasBalance: false },
    unknown,
  ],
  [
    'if only the request to collect points has timed out, it is sent again',
    { answers: [requestFailure('timeout'), { success: true, points: 5 }], gained: 5 },
    { success: true, points: 5 },
  ],
  [
    'the outcome of a request to collect points is unknown if two responses are lost, because the server may be slow',
    { answers: [lost, requestFailure('refused', 502, { message: 'Bad gateway' })], gained: 0 },
    unknown,
  ],
  [
    'if a request for points is lost, it is sent again, and the points from the retry are returned',
    { answers: [lost, { success: true, points: 5 }], gained: 5 },
    { success: true, points: 5 },
  ],
  [
    "if the server's response doesn't say whether the customer has got the points, the request is sent again",
    { answers: [{ success: null }, refused], gained: 20 },
    { success: true, points: 20 },
  ],
  ['a request for points that was rejected is not sent again', { answers: [refused], gained: 20 }, refused],
  [
    'a request for points that was rejected without an error code is not sent again',
    { answers: [{ success: false }], gained: 20 },
    { success: false },
  ],
])('%s', async (_, { answers, gained, hasBalance = true }, outcome) => {
  jest.useFakeTimers()
  // The balance in the store is out of date, because the till has added points since it was loaded.
  let points = 12
  const balance = { '/customer-relationships/client/': () => answerWith(200, { points })() }
  serve(balance)
  const store = startStore({ 'tarvik.loyalty': { reducer } })
  registerResources()
  await store.dispatch(find(CUSTOMER_RELATIONSHIP_SCHEMA))
  points = 40
  if (hasBalance !== true) serve({ '/customer-relationships/client/': answerWith(500) })
  let sent = 0
  const request = async () => {
    const answer = answers[sent++] as object
    if (sent === answers.length) points += gained
    if (hasBalance === 'later') serve(balance)
    if ('error' in answer) throw answer
    return answer
  }
  const asked = retryIfLost(request, gift => ({ success: true, points: gift })).catch(error => error)
  await jest.advanceTimersByTimeAsync(2000)
  expect(await asked).toEqual(outcome)
  expect(sent).toBe(answers.length)
  jest.useRealTimers()
})

test("the stored balance isn't marked as busy when a request may bring points, because the home screen would hide", async () => {
  serve({ '/customer-relationships/client/': answerWith(200, { points: 12 }) })
  const store = startStore({ 'tarvik.loyalty': { reducer } })
  registerResources()
  const watching = watchPoints()
  expect(isBusy(getCustomerRelationship(store.getState()))).toBe(false)
  await watching
})
