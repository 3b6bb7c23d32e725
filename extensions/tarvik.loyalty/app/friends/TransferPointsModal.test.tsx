import { act, render, screen } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { loadTexts } from '../../test/loadTexts'
import { reducer } from '../state/reducer'
import { registerResources } from '../state/resources'
import { TransferPointsModal } from './TransferPointsModal'

jest.mock('@react-navigation/native', () => ({ ...jest.requireActual('@react-navigation/native'), useIsFocused: () => true }))

test("customers read that they got a friend's points, even if the server's response is empty", async () => {
  jest.useFakeTimers()
  loadTexts()
  startStore({ 'tarvik.loyalty': { reducer } })
  registerResources()
  let points = 12
  const responses = [answerWith(204, ''), answerWith(400, { code: 'ALREADY_REDEEMED' })]
  serve({
    '/customer-relationships/client/': () => answerWith(200, { points })(),
    '/u2u-transfer/': () => {
      points = 32
      return responses.shift()!()
    },
  })
  const props = { route: { params: { transferId: 601 } }, navigation: { setOptions: jest.fn() } } as any
  render(
    <Provider store={getStore()}>
      <TransferPointsModal {...props} />
    </Provider>,
  )
  await act(async () => void (await jest.advanceTimersByTimeAsync(5000)))
  expect(screen.getByTestId('transferPoints.REDEEMED')).toBeTruthy()
  expect(screen.getAllByText(/20/)).not.toHaveLength(0)
})
