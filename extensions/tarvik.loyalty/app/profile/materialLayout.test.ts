import { arrangeForm, type PlacedField } from './materialLayout'

const user = { id: 7, address: { country: 'AT' }, custom_fields: [{ key: 'club', value: true }] } as any
const club = { key: 'club', name: 'Club', type: 'bool' } as any
const editable = (...names: string[]) => Object.fromEntries(names.map(name => [name, { editable: true }]))
function nameOf(placed: PlacedField): string {
  if (placed.kind === 'field' || placed.kind === 'component') return placed.name
  if (placed.kind === 'address') return placed.names.join()
  return placed.kind === 'custom' ? placed.field.key : placed.kind
}
const fieldsOf = (components: unknown, attributes = editable('street', 'city', 'city_code', 'street_number')) =>
  arrangeForm(components, { user, settings: { attributes }, canChangeEmail: false, customFields: [club], components: ['Push'] })
    .flatMap(({ groups }) => groups.flatMap(({ fields }) => fields))
    .map(nameOf)

const defaultFields = ['picture', 'first_name', 'last_name', 'street,street_number,city_code,city', 'club']

test('the default form shows the address only if customers can change the street, the city and the postcode', () => {
  expect(fieldsOf(undefined)).toEqual(defaultFields)
  expect(fieldsOf([], editable('street', 'city'))).toEqual(['picture', 'first_name', 'last_name', 'club'])
})

const section = (...components: unknown[]) => [
  { name: 'Section', props: { title: 'A', children: [{ layout: 'row', components }] } },
]
const requiring = (key: string | undefined, allowed_values: unknown) => ({
  props: { key: 'street_number' },
  requirements: [{ key, allowed_values }],
})

test.each<[string, unknown, string[]]>([
  ['the profile form can show a single field of the address', section({ props: { key: 'street_number' } }), ['street_number']],
  [
    'a house number that the client has placed beside the address appears only once',
    section({ props: { key: 'address' } }, { props: { key: 'street_number' } }),
    ['street,city_code,city', 'street_number'],
  ],
  [
    "the house number follows the street in the client's own layout",
    section({ props: { key: 'street' } }),
    ['street', 'street_number'],
  ],
  [
    "the house number stays hidden from customers to whom the client doesn't show it, and who have none",
    section({ props: { key: 'street' } }, requiring('user.address.country', ['DE'])),
    ['street'],
  ],
  [
    'the profile form can show fields that the client has added',
    section({ props: { key: 'club', type: 'custom_user_field' } }, { name: 'Push' }),
    ['club', 'Push'],
  ],
  [
    "the profile form shows the default fields if the client's fields are unknown or can't be changed",
    section({ props: { key: 'constructor' } }, { props: { key: 'country' } }, null, {}),
    defaultFields,
  ],
  ['a field for customers in Austria is shown to them', section(requiring('user.address.country', ['AT'])), ['street_number']],
  [
    'a field for customers in Germany is hidden from customers in Austria',
    section(requiring('user.address.country', ['DE'])),
    [],
  ],
  ['a field for members of a club is shown to them', section(requiring('custom_user_field.club', [true])), ['street_number']],
  ['a field is hidden if its condition is invalid', section(requiring('user.id', 'AT'), requiring(undefined, ['AT'])), []],
  [
    "the profile form shows the default fields if the client's settings contain no fields",
    [{ name: 'row', props: {} }, { name: 'section' }, null, 5],
    defaultFields,
  ],
])('%s', (_, components, expected) => {
  jest.spyOn(console, 'warn').mockImplementation()
  expect(fieldsOf(components)).toEqual(expected)
})
