import { dev } from '@app/device/dev'
import { NavigationContext } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { startStore } from 'tarvik.auth/test/startStore'
import ReceiptStartScreen from './ReceiptStartScreen'

jest.mock('brivola.navigation/app/routing/navigate', () => ({ navigateTo: jest.fn() }))

test('a chosen file only opens the next screen if the customer is still here when it has loaded', async () => {
  startStore().setSettings({ receipt: { choose_invoice_from_library: true } })
  dev.documentPicker.answer = { uri: 'file:///bill.pdf', name: 'bill.pdf', type: 'application/pdf', size: 1 }
  let isHere = false
  render(
    <Provider store={getStore()}>
      <NavigationContext value={{ isFocused: () => isHere } as any}>
        <ReceiptStartScreen {...({} as any)} />
      </NavigationContext>
    </Provider>,
  )
  for (isHere of [false, true]) {
    await act(async () => void fireEvent.press(screen.getByTestId('receipt.pickFile')))
    await act(async () => dev.actionSheet.choose(1))
    expect(navigateTo).toHaveBeenCalledTimes(isHere ? 1 : 0)
  }
})
