import { isAnyConditionMet } from '../profile/conditions'
import { arrangeGroup, type GroupLayout } from './fieldGroups'

const group = { componentKey: 'address', attributes: ['city', 'street', 'phone'].map(key => ({ key })) }
const layout = (...components: object[]): GroupLayout[] => [
  { key: 'address', props: { children: [{ layout: 'row', components }] } } as GroupLayout,
]
const place = (key: string, more = {}) => ({ props: { key }, ...more })
const inAustria = { requirements: [{ key: 'user.country', allowed_values: ['AT'] }] }

const keysOf = (layouts: any, country: string) => {
  const isAnyMet = (conditions: any[]) => isAnyConditionMet(conditions, () => country)
  return arrangeGroup(group, layouts, isAnyMet).map(({ fields }) => fields.map(({ attribute }) => attribute.key))
}

test.each<[string, any, string[][], string?]>([
  ["fields are shown in the order of the client's layout", layout(place('street'), place('city')), [['street', 'city']]],
  [
    "a field in the client's layout isn't shown if the form doesn't ask for it",
    layout(place('gender'), place('city')),
    [['city']],
  ],
  ['a field is shown only if its condition is met', layout(place('city', inAustria), place('phone')), [['phone']], 'DE'],
  ['without a layout, every field is shown', [], [['city', 'street', 'phone']]],
  ['malformed parts of the settings are skipped', [null, ...layout({}, place('city', { requirements: 'x' }))], [['city']]],
  ["no field is shown if the client's layout is empty", [{ key: 'address' }], []],
])('%s', (_, layouts, expected, country = 'AT') => {
  expect(keysOf(layouts, country)).toEqual(expected)
})
