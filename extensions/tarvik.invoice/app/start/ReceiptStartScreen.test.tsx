import { dev } from '@app/device/dev'
import { loaded } from '@app/resources'
import { NavigationContext } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { APP_SETTINGS_SCHEMA } from 'tarvik.auth/app/state/schemas'
import { startStore } from 'tarvik.auth/test/startStore'
import ReceiptStartScreen from './ReceiptStartScreen'

jest.mock('brivola.navigation/app/routing/navigate', () => ({ navigateTo: jest.fn() }))

const open = (isFocused = () => true) =>
  render(
    <Provider store={getStore()}>
      <NavigationContext value={{ isFocused } as any}>
        <ReceiptStartScreen {...({} as any)} />
      </NavigationContext>
    </Provider>,
  )

test('clients with the older settings keep their scanner if they also accept files', () => {
  const store = startStore()
  store.setSettings({ receipt: { choose_invoice_from_library: true } })
  store.dispatch(loaded(APP_SETTINGS_SCHEMA, { rksv_enabled: true, coupon_enabled: true }))
  open()
  fireEvent.press(screen.getByTestId('receipt.scan'))
  const accepted = expect.objectContaining({ rksvEnabled: true, couponEnabled: true })
  expect(navigateTo).toHaveBeenCalledWith('tarvik.invoice.RksvScanScreen', accepted)
})

test('a chosen file only opens the next screen if the customer is still here when it has loaded', async () => {
  startStore().setSettings({ receipt: { choose_invoice_from_library: true } })
  dev.documentPicker.answer = { uri: 'file:///bill.pdf', name: 'bill.pdf', type: 'application/pdf', size: 1 }
  let isHere = false
  jest.mocked(navigateTo).mockClear()
  open(() => isHere)
  for (isHere of [false, true]) {
    await act(async () => void fireEvent.press(screen.getByTestId('receipt.pickFile')))
    await act(async () => dev.actionSheet.choose(1))
    expect(navigateTo).toHaveBeenCalledTimes(isHere ? 1 : 0)
  }
})
