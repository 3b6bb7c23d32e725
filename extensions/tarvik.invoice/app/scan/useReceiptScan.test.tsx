import { dev } from '@app/device/dev'
import { act, render } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { CodeCamera } from 'tarvik.camera/app/cameras'
import { reducer } from 'tarvik.loyalty/app/state/reducer'
import { modalQueueEnable, modalQueueRemove } from 'tarvik.vrelmont/app/dialogs/globalModals'
import ReceiptScanScreen from './ReceiptScanScreen'

jest.mock('@react-navigation/native', () => ({ ...jest.requireActual('@react-navigation/native'), useIsFocused: () => true }))
jest.mock('../leaveReceipt', () => ({ useLeaveReceipt: () => ({ isInFront: () => true }) }))

const receipt = '_R1-AT0_DORVA-1_1001_2026-01-15T10:12:13_0,00_0,00_12,50_0,00_0,00_dHVy_C1_cHJl_c2ln'
const survey = 'https://dorva.example/'

/** Holds codes in front of the camera. Without a code, the camera sees none. */
async function look(seconds: number, ...codes: string[]) {
  for (let count = 0; count < seconds * 5; count++) {
    await act(async () => {
      for (const code of codes) dev.camera.read(code)
      await jest.advanceTimersByTimeAsync(200)
    })
  }
}

test("a credited receipt isn't sent again until it was out of view for a while, and its second code brings no message", async () => {
  jest.useFakeTimers()
  for (const method of ['log', 'warn'] as const) jest.spyOn(console, method).mockImplementation()
  const fetch = serve({ '/rksv-redeem/': answerWith(200, { success: true, loyalty_points: 5 }) })
  const timesSent = () => fetch.mock.calls.filter(([url]) => url.includes('/rksv-redeem/')).length
  const store = startStore({ 'tarvik.loyalty': { reducer }, 'tarvik.camera': { CodeCamera } })
  store.signIn({})
  store.dispatch(modalQueueEnable())
  render(<ReceiptScanScreen rksvEnabled />, { wrapper: ({ children }) => <Provider store={getStore()}>{children}</Provider> })
  await look(0.4, survey)
  await look(3, receipt, survey)
  const [congratulations] = store.getState()['tarvik.vrelmont'].modalQueue.queue
  act(() => {
    congratulations!.componentProps!.onCongratsDone()
    store.dispatch(modalQueueRemove())
  })
  await look(15, receipt, survey)
  await look(2)
  await look(2, receipt, survey)
  expect(dev.alert.shown).toBeNull()
  expect(timesSent()).toBe(1)
  await look(11)
  await look(2, receipt)
  expect(timesSent()).toBe(2)
})
