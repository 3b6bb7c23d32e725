import { Text } from '@app/kit'
import { render, screen } from '@testing-library/react-native'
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
  ['a component that needs at least one of its conditions is hidden if the list is empty', { conditions: [] }, false, false],
  [
    'a component that needs all of its conditions is shown if the list is empty',
    { conditions: [], conditionsResolution: 'AND' },
    true,
    true,
  ],
  [
    'a field that is missing in the profile is shown only to customers',
    { name: 'city', conditions: [{ name: 'MISSING_DATA' }] },
    false,
    true,
  ],
  [
    'a field that the profile already contains is hidden from everybody',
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
    'a component that needs an e-mail address is shown if an earlier step has asked for it',
    { conditions: [{ name: 'FIELD_REQUIRED', metadata: { fieldName: 'email' } }] },
    true,
    true,
  ],
  [
    'a component that needs a phone number is hidden if no earlier step has asked for it',
    { conditions: [{ name: 'FIELD_REQUIRED', metadata: { fieldName: 'phone' } }] },
    false,
    false,
  ],
  [
    'a component for several fields is shown to customers if one of them is missing',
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
    "a component is hidden from everybody if its condition checks an answer, but doesn't say which one",
    { conditions: [null, { name: 'VALUE_CHECK' }], conditionsResolution: 'AND' },
    false,
    false,
  ],
])('%s', (_, props, forVisitors, forCustomers) => {
  const form = createForm()
  form.addField('email', {}, 'mila@dorva.example')
  const isShown = () => {
    render(
      <FlowScreenContext.Provider value={{ id: 'step', configurationKey: '', params: {}, form }}>
        <VisibilityControl {...props}>
          <Text>shown</Text>
        </VisibilityControl>
      </FlowScreenContext.Provider>,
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
