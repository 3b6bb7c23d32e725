import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { answerWith, late, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { GlobalModalComponent } from 'tarvik.vrelmont/app/dialogs/GlobalModalComponent'
import { modalQueueEnable, openInGlobalModal, registerGlobalModalComponents } from 'tarvik.vrelmont/app/dialogs/globalModals'
import { loadTexts } from '../../test/loadTexts'
import { reducer } from '../state/reducer'
import { registerResources } from '../state/resources'
import { FriendInviteRedeemModal } from './FriendInviteRedeemModal'

const wait = (ms: number) => act(async () => void (await jest.advanceTimersByTimeAsync(ms)))

test('customers who close an invitation while it is being sent still read that it has failed, and can try again', async () => {
  dev.reset()
  jest.useFakeTimers()
  loadTexts()
  serve({
    '/customer-relationships/client/': answerWith(200, { points: 0 }),
    '/invite-code-redeem/': late(answerWith(200, { success: false, code: 'INVITE_CODE_INVALID' })),
  })
  const store = startStore({ 'tarvik.loyalty': { reducer } })
  registerResources()
  registerGlobalModalComponents({ FriendInviteRedeemModal })
  store.dispatch(modalQueueEnable())
  store.dispatch(openInGlobalModal('FriendInviteRedeemModal', { inviteCode: 'MILA7' }))
  render(
    <Provider store={getStore()}>
      <GlobalModalComponent />
    </Provider>,
  )
  await wait(500)
  fireEvent.press(screen.getByTestId('friendInviteRedeem.button'))
  await wait(100)
  fireEvent.press(screen.getByTestId('button.close'))
  await wait(2000)
  expect(screen.queryByTestId('modal.friendInviteRedeem')).toBeNull()
  await wait(10_000)
  expect(screen.getByTestId('friendInviteRedeem.text')).toHaveTextContent('The invite code is not correct')
  fireEvent.press(screen.getByTestId('friendInviteRedeem.button'))
  expect(screen.getByTestId('friendInviteRedeem.input').props.value).toBe('MILA7')
})
