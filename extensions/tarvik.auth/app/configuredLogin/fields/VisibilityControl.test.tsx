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
  ['without conditions', {}, true, true],
  ['an empty list with OR', { conditions: [] }, false, false],
  ['an empty list with AND', { conditions: [], conditionsResolution: 'AND' }, true, true],
  ['for a missing field', { name: 'city', conditions: [{ name: 'MISSING_DATA' }] }, false, true],
  ['for a field that is filled in', { name: 'name', conditions: [{ name: 'MISSING_DATA' }] }, false, false],
  ['for accepted terms', { name: 'tos', conditions: [{ name: 'MISSING_DATA' }] }, true, false],
  ['for visitors', { conditions: [{ name: 'NOT_USER' }] }, true, false],
  ['for customers', { conditions: [{ name: 'USER' }] }, false, true],
  [
    'for visitors and customers at once',
    { conditions: [{ name: 'USER' }, { name: 'NOT_USER' }], conditionsResolution: 'AND' },
    false,
    false,
  ],
  ['for device accounts', { conditions: [{ name: 'DEVICE_USER' }] }, false, false],
  [
    'with an e-mail address from an earlier step',
    { conditions: [{ name: 'FIELD_REQUIRED', metadata: { fieldName: 'email' } }] },
    true,
    true,
  ],
  [
    'without a phone number from an earlier step',
    { conditions: [{ name: 'FIELD_REQUIRED', metadata: { fieldName: 'phone' } }] },
    false,
    false,
  ],
  [
    'for one of several missing fields',
    { conditions: [{ name: 'MISSING_MULTIPLE', metadata: { fields: ['name', 'city'] } }] },
    false,
    true,
  ],
  ['for a value', { conditions: [check('custom_fields.club', ['gold'])] }, false, true],
  ['for any other value', { conditions: [check('email', ['mila@dorva.example'], false)] }, false, true],
  ['a condition that only later versions know', { conditions: [{ name: 'FULL_MOON' }] }, true, true],
  ['malformed conditions', { conditions: [null, { name: 'VALUE_CHECK' }], conditionsResolution: 'AND' }, false, false],
])('conditions decide whether visitors and customers see a component: %s', (_, props, forVisitors, forCustomers) => {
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
