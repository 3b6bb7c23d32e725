import { getFormattedAddress } from 'tarvik.vrelmont/app/texts/formats'
import { loadTexts } from '../../test/loadTexts'
import { isProfileEditable, listedGender, statusText } from './accountRules'
import { getConfiguredRows } from './configuredFields'
import { getCustomFieldRows } from './customFieldRows'
import { getProfileRows } from './profileRows'

beforeAll(loadTexts)

const choices = [
  { value: 'small', title: 'Small' },
  { value: 'large', title: 'Large', default: false },
]

describe("the client's own fields", () => {
  test.each<[string, object, unknown, string | undefined]>([
    ['a refused consent', { type: 'bool' }, false, 'Disagreed'],
    ['a question without an answer', { type: 'bool' }, undefined, undefined],
    ['null, which replaces the default', { type: 'text', metadata: { default: 'x' } }, null, undefined],
    ['a field with a default, without an answer', { type: 'text', metadata: { default: 'x' } }, undefined, 'x'],
    ['a number', { type: 'number' }, 0, '0'],
    ['a date', { type: 'date' }, '2024-02-01', '01.02.2024'],
    ['an invalid date', { type: 'date' }, 'soon', undefined],
    ['a choice', { type: 'select', metadata: { choices } }, 'small', 'Small'],
    [
      'a select field without an answer, which has a default choice',
      { type: 'select', metadata: { choices } },
      undefined,
      'Large',
    ],
    ['a choice that was removed from the list', { type: 'select', metadata: { choices } }, 'huge', 'huge'],
    ['a place', { type: 'location' }, { id: 1, name: 'Dorva Mitte' }, 'Dorva Mitte'],
    ['a place without a name', { type: 'location' }, { id: 1 }, undefined],
    ['a field that is hidden in the app', { type: 'text', show_in_app: false }, 'x', undefined],
  ])("the account shows the right text for a client's own field: %s", (_, field, value, expected) => {
    const definition: any = { key: 'a', name: 'A', show_in_app: true, ...field }
    const user = { custom_fields: value === undefined ? [] : [{ key: 'a', value }] }
    expect(getCustomFieldRows([definition], user)[0]?.value).toBe(expected)
  })
})

describe('rows that the client has configured', () => {
  const user: any = { first_name: 'Mila', last_name: '', birthday: '1990-05-17', address: { city: 'Wien' } }
  const customFields = [{ key: 'size', name: 'Size', value: 'Large', identifier: 'large' }]
  const country = { cca2: 'AT', name: 'Austria' }
  const forLarge = (allowed_values: unknown[]) => [{ key: 'custom_user_field.size', allowed_values }]

  test.each<[string, object, object | undefined]>([
    ['without a label, it is named after the placeholder', { format: '{user.address.city}' }, { label: 'City', value: 'Wien' }],
    ['dates are formatted', { label: 'Born', format: 'on {user.birthday}' }, { label: 'Born', value: 'on 17.05.1990' }],
    ["a placeholder can name a client's own field", { format: '{custom_user_field.size}' }, { label: 'Size', value: 'Large' }],
    ['a placeholder can name the country', { format: '{country.name}' }, { label: 'Country', value: 'Austria' }],
    ['a row is left out if one of two values is missing', { format: '{user.first_name} {user.last_name}' }, undefined],
    ['a row without a placeholder is left out', { format: 'Hello' }, undefined],
    ['a placeholder finds only data, no members of JavaScript objects', { format: '{user.constructor.name}' }, undefined],
    [
      'a requirement compares the stored value, not the shown text',
      { format: '{country.cca2}', requirements: forLarge(['large']) },
      { label: 'Country', value: 'AT' },
    ],
    [
      'a row is left out if its requirement is not met',
      { format: '{country.cca2}', requirements: forLarge(['Large']) },
      undefined,
    ],
  ])('a row that the client has configured shows the right text: %s', (_, field, expected) =>
    expect(getConfiguredRows([null, field], { user, customFields, country })).toEqual(expected ? [expected] : []),
  )
})

describe('the profile on configured screens', () => {
  const shown = { show_in_app: true }
  const attributes = { email: shown, birthday: shown, city: shown, country: shown, phone: { show_in_app: false } }
  const user: any = {
    email: 'mila@dorva.example',
    phone_number: '+43 1',
    birthday: '1990-05-17',
    address: { city: '', country: 'AT' },
  }
  const field = { key: 'a', name: 'A', ...shown }
  const valuesOf = (order?: string[], definition: object = field, value?: unknown) =>
    getProfileRows(
      { ...user, custom_fields: [null, { key: 'a', value }] },
      { order, attributes, definitions: [definition as any], countryName: 'Austria' },
    ).map(row => row.value)

  test.each<[string, string[] | undefined, string[]]>([
    ['in the default order', undefined, ['mila@dorva.example', '17.05.1990', 'Austria']],
    ["in the client's order, without unknown names", ['country', 'constructor', 'email'], ['Austria', 'mila@dorva.example']],
  ])('the profile shows the fields that have a value and are not hidden, %s', (_, order, expected) =>
    expect(valuesOf(order)).toEqual(expected),
  )

  test.each<[object, unknown, string[]]>([
    [{ type: 'bool' }, false, ['Disagreed']],
    [{ type: 'select', metadata: { choices } }, 'small', ['Small']],
    [{ type: 'select', metadata: { choices } }, 'huge', []],
    [{ type: 'location' }, { id: 1, name: 'Dorva Mitte' }, ['Dorva Mitte']],
    [{ type: 'text' }, '', ['']],
    [{ type: 'text' }, null, []],
    [{ type: 'text', show_in_app: false }, 'x', []],
  ])("the profile shows the right text for a client's own field %j with the value %j", (definition, value, expected) =>
    expect(valuesOf([], { ...field, ...definition }, value)).toEqual(expected),
  )
})

test.each([
  [{ city: 'Wien' }, 'Wien'],
  [{ street: 'Ring 1', city_code: '1010' }, 'Ring 1, 1010'],
  [{ street: 'Ring 1', city_code: '1010', city: 'Wien' }, 'Ring 1, 1010 Wien'],
  [{}, ''],
])('the address %j is shown as "%s"', (address, text) => expect(getFormattedAddress(address)).toBe(text))

test('a gender that the app does not know, and a status that the client hides, are not shown', () => {
  const list = [{ value: 'divers', title: 'Non-binary' }]
  expect(listedGender('divers', { genders_list: list })).toBe('Diverse')
  expect(listedGender('divers', { genders_list: [...list, { value: 'x', title: 'X' }] })).toBe('Non-binary')
  expect(listedGender('unknown', {})).toBe('')
  const hidden = { id: 2, name: 'Staff', definition_app: { show_in_accout_details: false } }
  expect(statusText([{ id: 1, name: 'Gold' }, hidden, { id: 3, name: 'Friend' }])).toBe('Gold, Friend')
})

test.each([
  [true, {}, {}, {}],
  [false, {}, { attributes: { name: { editable: false } } }, {}],
  [true, { has_password: true }, { attributes: { name: { editable: false } } }, { enable_password_reset: true }],
  [false, {}, { account_edit_disabled: true }, { enable_profile_picture: true }],
])(
  'whether the profile can be edited is %s for the customer %j, with the login settings %j and the app settings %j',
  (expected, user, auth, app) => expect(isProfileEditable(user, auth, app)).toBe(expected),
)
