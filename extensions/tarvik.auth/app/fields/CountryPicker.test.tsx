import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import type { ReactNode } from 'react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { startStore } from '../../test/startStore'
import { CountryPicker } from './CountryPicker'
import { FormProvider, useForm, useFormDispatch } from './formState'

const austria = { cca2: 'AT', name: 'Österreich' }
let form: { data: object; dispatch: ReturnType<typeof useFormDispatch> }
const Look = () => {
  form = { data: useForm(), dispatch: useFormDispatch() }
  return null
}
const window = { frame: { x: 0, y: 0, width: 375, height: 812 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } }
const wrapper = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={window}>
    <Provider store={getStore()}>{children}</Provider>
  </SafeAreaProvider>
)
const button = () => screen.getByTestId('countryPicker')

test('in a form the country stands in the field of that name, and rests while the form is sent', async () => {
  startStore()
  render(
    <FormProvider>
      <CountryPicker name="country" allowedCountryCodes={['AT', 'DE']} defaultValue={austria} />
      <Look />
    </FormProvider>,
    { wrapper },
  )
  expect(form.data).toMatchObject({ country: austria })
  expect(button().props.accessibilityLabel).toBe('Österreich')

  await act(async () => fireEvent.press(button()))
  await act(async () => fireEvent.press(screen.getByTestId('country.DE')))
  expect(form.data).toMatchObject({ country: { cca2: 'DE' } })

  act(() => form.dispatch!({ type: 'SET_INTERNAL_STATUS', value: { processing: true } }))
  expect(button().props.accessibilityState).toMatchObject({ disabled: true })
})

test('outside a form its owner keeps the country', async () => {
  startStore()
  const choose = jest.fn()
  render(<CountryPicker allowedCountryCodes={['AT', 'DE']} selectedCountry={austria} onChange={choose} />, { wrapper })
  await act(async () => fireEvent.press(button()))
  await act(async () => fireEvent.press(screen.getByTestId('country.DE')))
  expect(choose).toHaveBeenCalledWith(expect.objectContaining({ cca2: 'DE' }))
})
