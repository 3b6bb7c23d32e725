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

test.each([
  ['customers who close an invitation while it is being sent learn that it has failed, and can try again', true],
  ['customers who wait for the result of an invitation only read it in the dialog', false],
])('%s', async (_, closes) => {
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
  if (closes) fireEvent.press(screen.getByTestId('button.close'))
  await wait(20_000)
  if (!closes) {
    expect(screen.getByTestId('friendInviteRedeem.text')).toHaveTextContent('The invite code is not correct')
    return expect(dev.alert.shown).toBeNull()
  }
  expect(dev.alert.shown?.message).toContain('The invite code is not correct')
  await act(async () => dev.alert.press('TRY AGAIN'))
  await wait(500)
  expect(screen.getByTestId('friendInviteRedeem.input').props.value).toBe('MILA7')
})
