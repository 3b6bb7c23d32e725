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
    ['a refusal', { type: 'bool' }, false, 'Disagreed'],
    ['no answer', { type: 'bool' }, undefined, undefined],
    ['null, which is an answer', { type: 'text', metadata: { default: 'x' } }, null, undefined],
    ['the default', { type: 'text', metadata: { default: 'x' } }, undefined, 'x'],
    ['a number', { type: 'number' }, 0, '0'],
    ['a date', { type: 'date' }, '2024-02-01', '01.02.2024'],
    ['no date', { type: 'date' }, 'soon', undefined],
    ['a choice', { type: 'select', metadata: { choices } }, 'small', 'Small'],
    ['the choice that carries a default', { type: 'select', metadata: { choices } }, undefined, 'Large'],
    ['what is no choice any more', { type: 'select', metadata: { choices } }, 'huge', 'huge'],
    ['a place', { type: 'location' }, { id: 1, name: 'Dorva Mitte' }, 'Dorva Mitte'],
    ['a place without a name', { type: 'location' }, { id: 1 }, undefined],
    ['a field that is not to be shown', { type: 'text', show_in_app: false }, 'x', undefined],
  ])('%s', (_, field, value, expected) => {
    const definition: any = { key: 'a', name: 'A', show_in_app: true, ...field }
    const user = { custom_fields: value === undefined ? [] : [{ key: 'a', value }] }
    expect(getCustomFieldRows([definition], user)[0]?.value).toBe(expected)
  })
})

describe("the client's own lines", () => {
  const user: any = { first_name: 'Mila', last_name: '', birthday: '1990-05-17', address: { city: 'Wien' } }
  const customFields = [{ key: 'size', name: 'Size', value: 'Large', identifier: 'large' }]
  const country = { cca2: 'AT', name: 'Austria' }
  const forLarge = (allowed_values: unknown[]) => [{ key: 'custom_user_field.size', allowed_values }]

  test.each<[string, object, object | undefined]>([
    ['a label from the path', { format: '{user.address.city}' }, { label: 'City', value: 'Wien' }],
    ['a date in a text', { label: 'Born', format: 'on {user.birthday}' }, { label: 'Born', value: 'on 17.05.1990' }],
    ["the client's own field", { format: '{custom_user_field.size}' }, { label: 'Size', value: 'Large' }],
    ['the country', { format: '{country.name}' }, { label: 'Country', value: 'Austria' }],
    ['two places of which one is empty', { format: '{user.first_name} {user.last_name}' }, undefined],
    ['no place at all', { format: 'Hello' }, undefined],
    ['members that are no data', { format: '{user.constructor.name}' }, undefined],
    [
      'a rule that looks behind the text',
      { format: '{country.cca2}', requirements: forLarge(['large']) },
      { label: 'Country', value: 'AT' },
    ],
    ['a rule for others', { format: '{country.cca2}', requirements: forLarge(['Large']) }, undefined],
  ])('%s', (_, field, expected) =>
    expect(getConfiguredRows([null, field], { user, customFields, country })).toEqual(expected ? [expected] : []),
  )
})

describe('the profile as a part of configured screens', () => {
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
    ['the usual order', undefined, ['mila@dorva.example', '17.05.1990', 'Austria']],
    ["the client's order, and names that are no fields", ['country', 'constructor', 'email'], ['Austria', 'mila@dorva.example']],
  ])('shows the fields that are filled in and may be shown: %s', (_, order, expected) =>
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
  ])("the client's field %j with the value %j shows the right text", (definition, value, expected) =>
    expect(valuesOf([], { ...field, ...definition }, value)).toEqual(expected),
  )
})

test.each([
  [{ city: 'Wien' }, 'Wien'],
  [{ street: 'Ring 1', city_code: '1010' }, 'Ring 1, 1010'],
  [{ street: 'Ring 1', city_code: '1010', city: 'Wien' }, 'Ring 1, 1010 Wien'],
  [{}, ''],
])('the address %j is written "%s"', (address, text) => expect(getFormattedAddress(address)).toBe(text))

test('only known genders and statuses are shown as texts', () => {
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
])('the profile can be edited: %s, for %j with %j and %j', (expected, user, auth, app) =>
  expect(isProfileEditable(user, auth, app)).toBe(expected),
)
