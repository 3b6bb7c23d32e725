import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import type { ReactNode } from 'react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { startStore } from '../../test/startStore'
import { CountryPicker } from './CountryPicker'

const austria = { cca2: 'AT', name: 'Österreich' }
const window = { frame: { x: 0, y: 0, width: 375, height: 812 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } }
const wrapper = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={window}>
    <Provider store={getStore()}>{children}</Provider>
  </SafeAreaProvider>
)
const button = () => screen.getByTestId('countryPicker')

test('passes the chosen country to the parent', async () => {
  startStore()
  const choose = jest.fn()
  render(<CountryPicker allowedCountryCodes={['AT', 'DE']} selectedCountry={austria} onChange={choose} />, { wrapper })
  await act(async () => fireEvent.press(button()))
  await act(async () => fireEvent.press(screen.getByTestId('country.DE')))
  expect(choose).toHaveBeenCalledWith(expect.objectContaining({ cca2: 'DE' }))
})
