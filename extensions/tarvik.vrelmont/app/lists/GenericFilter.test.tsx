import { act, render } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { startStore } from 'tarvik.auth/test/startStore'
import { GenericFilter } from './GenericFilter'

test('a hidden filter follows the customer who signs in, or changes the answer in the profile', () => {
  const store = startStore()
  const report = jest.fn()
  const filters = [{ attribute: 'region', type: 'radio', default: 'custom_user_field.region', visible: false }] as any
  render(
    <Provider store={getStore()}>
      <GenericFilter filters={filters} onFilterChange={report} />
    </Provider>,
  )
  const choose = (value: string) => act(() => store.signIn({ first_name: 'Mila', custom_fields: [{ key: 'region', value }] }))
  for (const region of ['tyrol', 'vienna', 'vienna']) choose(region)
  expect(report.mock.calls.flat()).toEqual(['{}', '{"region":"tyrol"}', '{"region":"vienna"}'])
})
