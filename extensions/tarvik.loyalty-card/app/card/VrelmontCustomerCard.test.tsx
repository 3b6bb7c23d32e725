import { act, render, screen } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { startStore } from 'tarvik.auth/test/startStore'
import { VrelmontCustomerCard } from './VrelmontCustomerCard'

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
