import { dev } from '@app/device/dev'
import { getImageSize } from '@app/kit'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import { StyleSheet } from 'react-native'
import { Provider } from 'react-redux'
import { startStore } from 'tarvik.auth/test/startStore'
import { VrelmontCustomerCard } from './VrelmontCustomerCard'

jest.mock('@app/kit', () => ({ ...jest.requireActual('@app/kit'), getImageSize: jest.fn() }))
jest.mock('@react-navigation/native', () => ({ ...jest.requireActual('@react-navigation/native'), useIsFocused: () => true }))

test("if the settings change with the customer's country, a visible card has the new country's code", () => {
  const store = startStore()
  const position = { x: 0, y: 0, width: 100, height: 20 }
  const definition = { front: { elements: [{ key: 'customer_id', type: 'text', position }] } }
  const useFormat = (customer_id_format_string: string) =>
    store.setSettings({ 'loyalty-card': { definition, customer_id_format_string } })
  store.signIn({ customer_id: '12345' })
  useFormat('AT-{{customer_id}}')
  render(
    <Provider store={getStore()}>
      <VrelmontCustomerCard width={300} height={500} />
    </Provider>,
  )
  expect(screen.getByText('AT-12345')).toBeTruthy()
  act(() => void useFormat('DE-{{customer_id}}'))
  expect(screen.getByText('DE-12345')).toBeTruthy()
})

test("if the card's picture couldn't be loaded, the card gets the picture's proportions once the connection is back", async () => {
  const store = startStore()
  const elements = [{ key: 'customer_id', type: 'text', position: { x: 0, y: 50, width: 100, height: 20 } }]
  const definition = { front: { background_image: 'https://cdn.example/card.jpg', elements } }
  store.setSettings({ 'loyalty-card': { definition } })
  store.signIn({ customer_id: '12345' })
  jest.mocked(getImageSize).mockRejectedValueOnce(new Error()).mockResolvedValueOnce({ width: 100, height: 80 })
  await act(async () => dev.network.set({ isConnected: false, isInternetReachable: false }))
  render(
    <Provider store={getStore()}>
      <VrelmontCustomerCard isOnGenericScreen />
    </Provider>,
  )
  const top = () => StyleSheet.flatten(screen.getByTestId('card.customer_id').props.style).top
  await act(async () => {
    fireEvent(screen.getByTestId('customerCard'), 'layout', { nativeEvent: { layout: { x: 0, y: 0, width: 300, height: 0 } } })
  })
  expect(top()).toBe(90)
  await act(async () => dev.network.set({ isConnected: true, isInternetReachable: true }))
  expect(top()).toBe(120)
  // The visible picture is a second download, which can also fail.
  expect(screen.UNSAFE_getByType('Image' as any)).toHaveStyle({ backgroundColor: 'white' })
})
