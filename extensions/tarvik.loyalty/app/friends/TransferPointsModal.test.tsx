import { act, render, screen } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { answerWith, late, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { loadTexts } from '../../test/loadTexts'
import { reducer } from '../state/reducer'
import { registerResources } from '../state/resources'
import { TransferPointsModal } from './TransferPointsModal'

jest.mock('@react-navigation/native', () => ({ ...jest.requireActual('@react-navigation/native'), useIsFocused: () => true }))

beforeAll(loadTexts)
beforeEach(() => {
  dev.reset()
  jest.useFakeTimers()
  startStore({ 'tarvik.loyalty': { reducer } })
  registerResources()
})

const wait = (ms: number) => act(async () => void (await jest.advanceTimersByTimeAsync(ms)))

function open() {
  const props = { route: { params: { transferId: 601 } }, navigation: { setOptions: jest.fn() } } as any
  return render(
    <Provider store={getStore()}>
      <TransferPointsModal {...props} />
    </Provider>,
  )
}

test("customers read that they got a friend's points, even if the server's response is empty", async () => {
  let points = 12
  const responses = [answerWith(204, ''), answerWith(400, { code: 'ALREADY_REDEEMED' })]
  serve({
    '/customer-relationships/client/': () => answerWith(200, { points })(),
    '/u2u-transfer/': () => {
      points = 32
      return responses.shift()!()
    },
  })
  open()
  await wait(5000)
  expect(screen.getByTestId('transferPoints.REDEEMED')).toBeTruthy()
  expect(screen.getAllByText(/20/)).not.toHaveLength(0)
})

test("customers who close a friend's gift while it is loading still learn that they didn't get the points", async () => {
  serve({
    '/customer-relationships/client/': answerWith(200, { points: 12 }),
    '/u2u-transfer/': late(answerWith(400, { code: 'EXPIRED' })),
  })
  const page = open()
  await wait(2000)
  page.unmount()
  await wait(10_000)
  expect(dev.alert.shown?.message).toContain('expired')
})

test("if it's unclear whether customers got a friend's points, a button opens their history", async () => {
  serve({ '/customer-relationships/client/': answerWith(500), '/u2u-transfer/': answerWith(502) })
  open()
  await wait(5000)
  expect(screen.getByTestId('button.history')).toBeTruthy()
})

test("after too many requests, customers read when they can open a friend's gift, and not the server's English sentence", async () => {
  serve({ '/u2u-transfer/': answerWith(429, { message: 'Expected available in 30 seconds.' }) })
  open()
  await wait(5000)
  expect(screen.getByText('Please try again in 30 seconds.')).toBeTruthy()
})
