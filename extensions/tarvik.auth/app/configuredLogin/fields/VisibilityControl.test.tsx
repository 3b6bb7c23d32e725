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
  ['no conditions', {}, true, true],
  ['an empty list', { conditions: [] }, false, false],
  ['an empty list, all of which hold', { conditions: [], conditionsResolution: 'AND' }, true, true],
  ['a missing field', { name: 'city', conditions: [{ name: 'MISSING_DATA' }] }, false, true],
  ['a field that is there', { name: 'name', conditions: [{ name: 'MISSING_DATA' }] }, false, false],
  ['accepted terms', { name: 'tos', conditions: [{ name: 'MISSING_DATA' }] }, true, false],
  ['visitors', { conditions: [{ name: 'NOT_USER' }] }, true, false],
  ['customers', { conditions: [{ name: 'USER' }] }, false, true],
  ['both at once', { conditions: [{ name: 'USER' }, { name: 'NOT_USER' }], conditionsResolution: 'AND' }, false, false],
  ['an account of the device', { conditions: [{ name: 'DEVICE_USER' }] }, false, false],
  ['an address from the step before', { conditions: [{ name: 'FIELD_REQUIRED', metadata: { fieldName: 'email' } }] }, true, true],
  ['a number from the step before', { conditions: [{ name: 'FIELD_REQUIRED', metadata: { fieldName: 'phone' } }] }, false, false],
  ['one of several', { conditions: [{ name: 'MISSING_MULTIPLE', metadata: { fields: ['name', 'city'] } }] }, false, true],
  ['a value', { conditions: [check('custom_fields.club', ['gold'])] }, false, true],
  ['another value', { conditions: [check('email', ['mila@dorva.example'], false)] }, false, true],
  ['a condition of a later app', { conditions: [{ name: 'FULL_MOON' }] }, true, true],
  ['nonsense', { conditions: [null, { name: 'VALUE_CHECK' }], conditionsResolution: 'AND' }, false, false],
])('%s', (_, props, forVisitors, forCustomers) => {
  const form = createForm()
  form.ask('email', {}, 'mila@dorva.example')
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
