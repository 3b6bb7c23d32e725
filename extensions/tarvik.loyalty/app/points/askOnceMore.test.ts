import { requestFailure } from '@app/resources'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { reducer } from '../state/reducer'
import { registerResources } from '../state/resources'
import { askOnceMore } from './askOnceMore'

const lost = requestFailure('network')
const refused = { code: 'ALREADY_REDEEMED' }

test.each<[string, unknown[], number, object]>([
  ['a lost answer and then a refusal, with more points', [lost, refused], 20, { success: true, points: 20 }],
  ['the same without more points: somebody else was first', [lost, refused], 0, refused],
  ['a lost answer and then a success', [lost, { success: true, points: 5 }], 5, { success: true, points: 5 }],
  ['a refusal', [refused], 20, refused],
])('%s', async (_, answers, gained, outcome) => {
  jest.useFakeTimers()
  let points = 40
  serve({ '/customer-relationships/client/': () => answerWith(200, { points })() })
  startStore({ 'tarvik.loyalty': { reducer } })
  registerResources()
  const left = [...answers]
  const request = async () => {
    const answer = left.shift() as object
    if (!left.length) points += gained
    if (answer === lost) throw lost
    return answer
  }
  const asked = askOnceMore(request, gift => ({ success: true, points: gift }))
  await jest.advanceTimersByTimeAsync(2000)
  expect(await asked).toEqual(outcome)
  expect(left).toEqual([])
  jest.useRealTimers()
})
