import { oneAtATime } from '@app/framework'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import type { ReactElement } from 'react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { startStore } from '../../../test/startStore'
import { createForm } from '../form/flowForm'
import { FlowScreenContext } from '../step'
import { Select } from './choices'
import { FlowCountryPicker } from './FlowCountryPicker'
import { FlowDatePicker } from './FlowDatePicker'
import { FlowTextInput } from './FlowTextInput'

const window = { frame: { x: 0, y: 0, width: 375, height: 812 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } }
function show(input: ReactElement, form = createForm()) {
  startStore()
  render(
    <SafeAreaProvider initialMetrics={window}>
      <Provider store={getStore()}>
        <FlowScreenContext.Provider value={{ id: 'step', configurationKey: '', params: {}, form }}>
          {input}
        </FlowScreenContext.Provider>
      </Provider>
    </SafeAreaProvider>,
  )
  return form
}

test('a country picker stores the country in its field, and is disabled while the form is sent', async () => {
  const austria = { cca2: 'AT', name: 'Österreich' }
  const form = show(<FlowCountryPicker name="country" allowedCountryCodes={['AT', 'DE']} defaultValue={austria} />)
  const button = screen.getByTestId('countryPicker')
  expect(form.state().values).toEqual({ country: austria })
  expect(button).toHaveAccessibilityValue({ text: 'Österreich' })

  await act(async () => fireEvent.press(button))
  await act(async () => fireEvent.press(screen.getByTestId('country.DE')))
  expect(form.state().values.country).toMatchObject({ cca2: 'DE' })

  await act(async () => void oneAtATime('step', () => new Promise(() => {})))
  expect(screen.getByTestId('countryPicker').props.accessibilityState).toMatchObject({ disabled: true })
})

const cups = [
  { label: 'None', value: 0 },
  { label: 'One', value: 1 },
]

test.each([
  ['if the client preselects a choice by its value, the form stores the value', 0],
  ['if the client preselects a choice by its label and value, the form stores only the value', cups[0]],
])('%s', (_, defaultValue) => {
  const form = show(<Select name="cups" label="Cups" options={cups} defaultValue={defaultValue} />)
  expect(form.state().values).toEqual({ cups: 0 })
  expect(screen.getByRole('button', { name: 'Cups' })).toHaveAccessibilityValue({ text: 'None' })
})

test("a preselected date is shown in the customer's format, but stored in the server's format", () => {
  const form = show(<FlowDatePicker name="since" label="Since" defaultValue="2020-05-17" />)
  expect(form.state().values).toEqual({ since: '2020-05-17' })
  expect(screen.getByRole('button', { name: 'Since' })).toHaveAccessibilityValue({ text: '17.05.2020' })
})

test("a password is hidden even if the client's step doesn't name its type", () => {
  show(<FlowTextInput name="password" label="Password" />)
  expect(screen.getByLabelText('Password').props.secureTextEntry).toBe(true)
})
