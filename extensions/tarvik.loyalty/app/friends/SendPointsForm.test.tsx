import { dev } from '@app/device/dev'
import { loaded } from '@app/resources'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { CUSTOMER_RELATIONSHIP_SCHEMA } from 'brivola.application/app/customer/relationship'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { showScreen } from 'tarvik.auth/test/showScreen'
import { loadTexts } from '../../test/loadTexts'
import { reducer } from '../state/reducer'
import { registerResources } from '../state/resources'
import { SendPointsForm } from './SendPointsForm'
import { shareSendPointsLink } from './sentLinks'

jest.mock('./sentLinks', () => ({ shareSendPointsLink: jest.fn(() => new Promise(() => {})) }))
jest.mock('./giftLinks', () => ({
  sendPoints: () => async () => ({ sent: { id: 1, link: 'https://dorva.example/gift/1', points: 5 } }),
  isSending: async () => false,
  findUnseenGiftLinks: () => async () => [],
}))

test("customers can send points again if their iPhone doesn't report that the share sheet was closed", async () => {
  serve({ '/u2u-transfer/': answerWith(200, { data: [] }), '/customer-relationships/client/': answerWith(200, { points: 50 }) })
  registerResources()
  const store = showScreen(<SendPointsForm />, { 'tarvik.loyalty': { reducer } })
  loadTexts()
  await act(async () => {
    store.signIn({})
    store.dispatch(loaded(CUSTOMER_RELATIONSHIP_SCHEMA, { points: 50 }))
  })
  const button = () => screen.getByTestId('sendPoints.send')
  fireEvent.press(button())
  await act(async () => dev.alert.press('Proceed'))
  await waitFor(() => expect(shareSendPointsLink).toHaveBeenCalled())
  await waitFor(() => expect(button()).toBeEnabled())
})
