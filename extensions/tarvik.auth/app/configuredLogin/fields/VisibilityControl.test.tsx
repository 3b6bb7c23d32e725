import { Text } from '@app/kit'
import { act, render, screen } from '@testing-library/react-native'
import { setCurrentCountry } from 'brivola.application/app/customer/currentCountry'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { startStore } from '../../../test/startStore'
import { createForm } from '../form/flowForm'
import { FlowScreenContext } from '../step'
import { VisibilityControl } from './VisibilityControl'

const settings = { auth: { current_tos_version: 2, attributes: { city: { required: true } } } }
const user = { id: 7, name: 'Mila', custom_fields: [{ key: 'club', value: { value: 'gold' } }], accepted_tos_version: 2 }
const check = (fieldName: string, values: unknown[], match?: boolean) => ({
  name: 'VALUE_CHECK',
  metadata: { fieldName, values, match },
})

test.each<[string, object, boolean, boolean]>([
  ['a component without conditions is shown to everybody', {}, true, true],
  ['an empty list of conditions hides a component by default', { conditions: [] }, false, false],
  [
    "an empty list of conditions doesn't hide a component that must meet all conditions",
    { conditions: [], conditionsResolution: 'AND' },
    true,
    true,
  ],
  [
    'only signed-in customers are asked for a city that their profile lacks',
    { name: 'city', conditions: [{ name: 'MISSING_DATA' }] },
    false,
    true,
  ],
  [
    "customers aren't asked for a name that their profile already contains",
    { name: 'name', conditions: [{ name: 'MISSING_DATA' }] },
    false,
    false,
  ],
  [
    'the terms are hidden from customers who have accepted them',
    { name: 'tos', conditions: [{ name: 'MISSING_DATA' }] },
    true,
    false,
  ],
  ['a component for visitors is hidden from customers', { conditions: [{ name: 'NOT_USER' }] }, true, false],
  ['a component for customers is hidden from visitors', { conditions: [{ name: 'USER' }] }, false, true],
  [
    'a component whose conditions exclude each other is hidden from everybody',
    { conditions: [{ name: 'USER' }, { name: 'NOT_USER' }], conditionsResolution: 'AND' },
    false,
    false,
  ],
  [
    'a component for anonymous accounts is hidden from visitors and registered customers',
    { conditions: [{ name: 'DEVICE_USER' }] },
    false,
    false,
  ],
  [
    'a component that needs an email address is shown if an earlier step has asked for it',
    { conditions: [{ name: 'FIELD_REQUIRED', metadata: { fieldName: 'email' } }] },
    true,
    true,
  ],
  [
    'a component that needs a phone number is hidden until a step asks for the number',
    { conditions: [{ name: 'FIELD_REQUIRED', metadata: { fieldName: 'phone' } }] },
    false,
    false,
  ],
  [
    'customers see a component for several fields if their profile lacks any of these fields',
    { conditions: [{ name: 'MISSING_MULTIPLE', metadata: { fields: ['name', 'city'] } }] },
    false,
    true,
  ],
  [
    'a component for a certain answer is shown only to customers who have given it',
    { conditions: [check('custom_fields.club', ['gold'])] },
    false,
    true,
  ],
  [
    'a component can be hidden from visitors who have given a certain answer',
    { conditions: [check('email', ['mila@dorva.example'], false)] },
    false,
    true,
  ],
  [
    "a component is shown to everybody if the app doesn't know its condition",
    { conditions: [{ name: 'FULL_MOON' }] },
    true,
    true,
  ],
  [
    "a component is hidden if its condition doesn't name the field to check",
    { conditions: [null, { name: 'VALUE_CHECK' }], conditionsResolution: 'AND' },
    false,
    false,
  ],
])('%s', (_, props, forVisitors, forCustomers) => {
  const form = createForm()
  form.addField('email', {}, 'mila@dorva.example')
  const isShown = () => {
    render(
      <Provider store={getStore()}>
        <FlowScreenContext.Provider value={{ id: 'step', configurationKey: '', params: {}, form }}>
          <VisibilityControl {...props}>
            <Text>shown</Text>
          </VisibilityControl>
        </FlowScreenContext.Provider>
      </Provider>,
    )
    const found = screen.queryByText('shown') !== null
    screen.unmount()
    return found
  }
  const store = startStore()
  store.setSettings(settings)
  expect(isShown()).toBe(forVisitors)
  store.signIn(user)
  expect(isShown()).toBe(forCustomers)
})

test('a text for one country disappears from an open login when the customer chooses another country', async () => {
  const store = startStore()
  const choose = (cca2: string) =>
    act(async () => {
      await setCurrentCountry({ cca2, name: '' })
      // The app then loads the settings for this country.
      store.setSettings(settings)
    })
  await choose('AT')
  await render(
    <Provider store={getStore()}>
      <VisibilityControl conditions={[check('current_country', ['at'])]}>
        <Text>Servus</Text>
      </VisibilityControl>
    </Provider>,
  )
  expect(screen.queryByText('Servus')).not.toBeNull()
  await choose('DE')
  expect(screen.queryByText('Servus')).toBeNull()
})
