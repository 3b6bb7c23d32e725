import { getFormattedAddress } from 'tarvik.vrelmont/app/texts/formats'
import { loadTexts } from '../../test/loadTexts'
import { genderText, isProfileEditable, statusText } from './accountRules'
import { getConfiguredRows } from './configuredFields'
import { getCustomFieldRows } from './customFieldRows'
import { getProfileRows } from './profileRows'

beforeAll(loadTexts)

const choices = [
  { value: 'small', title: 'Small', default: false },
  { value: 'large', title: 'Large', default: true },
]

describe("the client's own fields", () => {
  test.each<[string, object, unknown, string | undefined]>([
    ['the account shows a refused consent as "Disagreed"', { type: 'bool' }, false, 'Disagreed'],
    ['the account hides a consent that the customer was never asked for', { type: 'bool' }, undefined, undefined],
    [
      'the account hides an answer that the customer has deleted, even if the field has a default',
      { type: 'text', metadata: { default: 'x' } },
      null,
      undefined,
    ],
    ['the account shows the default of a field without an answer', { type: 'text', metadata: { default: 'x' } }, undefined, 'x'],
    ['the account shows the number 0', { type: 'number' }, 0, '0'],
    ['the account shows a date with the day first', { type: 'date' }, '2024-02-01', '01.02.2024'],
    ['the account hides an invalid date', { type: 'date' }, 'soon', undefined],
    ['the account shows the title of the chosen option', { type: 'select', metadata: { choices } }, 'small', 'Small'],
    [
      'the account shows the default option if the customer has chosen none',
      { type: 'select', metadata: { choices } },
      undefined,
      'Large',
    ],
    [
      'the account shows the stored value if the chosen option was removed from the list',
      { type: 'select', metadata: { choices } },
      'huge',
      'huge',
    ],
    ['the account shows the name of the chosen place', { type: 'location' }, { id: 1, name: 'Dorva Mitte' }, 'Dorva Mitte'],
    ['the account hides a place without a name', { type: 'location' }, { id: 1 }, undefined],
    ['the account hides a field that the client has hidden in the app', { type: 'text', show_in_app: false }, 'x', undefined],
  ])('%s', (_, field, value, expected) => {
    const definition: any = { key: 'a', name: 'A', show_in_app: true, ...field }
    const user = { custom_fields: value === undefined ? [] : [{ key: 'a', value }] }
    expect(getCustomFieldRows([definition], user)[0]?.value).toBe(expected)
  })

  test("the client's conditions see a chosen option as the server has stored it, even if the option itself is a number", () => {
    const size: any = { key: 'size', type: 'select', show_in_app: true, metadata: { choices: [{ value: 2, title: 'Two' }] } }
    const [row] = getCustomFieldRows([size], { custom_fields: [{ key: 'size', value: '2' }] })
    expect(row).toMatchObject({ value: 'Two', identifier: '2' })
  })
})

describe('rows that the client has configured', () => {
  const user: any = { first_name: 'Mila', last_name: '', birthday: '1990-05-17', address: { city: 'Wien' } }
  const customFields = [{ key: 'size', name: 'Size', value: 'Large', identifier: 'large' }]
  const country = { cca2: 'AT', name: 'Austria' }
  const forLarge = (allowed_values: unknown[]) => [{ key: 'custom_user_field.size', allowed_values }]

  test.each<[string, object, object | undefined]>([
    [
      'without a label, a row is named after the field that it shows',
      { format: '{user.address.city}' },
      { label: 'City', value: 'Wien' },
    ],
    [
      'a row shows a date with the day first',
      { label: 'Born', format: 'on {user.birthday}' },
      { label: 'Born', value: 'on 17.05.1990' },
    ],
    ["a row can show one of the client's own fields", { format: '{custom_user_field.size}' }, { label: 'Size', value: 'Large' }],
    ['a row can show the name of the country', { format: '{country.name}' }, { label: 'Country', value: 'Austria' }],
    [
      'a row for the full name is hidden if the last name is missing',
      { format: '{user.first_name} {user.last_name}' },
      undefined,
    ],
    ['a row with only a fixed text is hidden', { format: 'Hello' }, undefined],
    [
      "a placeholder can't read JavaScript's own properties, such as the constructor",
      { format: '{user.constructor.name}' },
      undefined,
    ],
    [
      "a row's condition is compared with the stored value, not with the displayed text",
      { format: '{country.cca2}', requirements: forLarge(['large']) },
      { label: 'Country', value: 'AT' },
    ],
    ['a row is hidden if its requirement is not met', { format: '{country.cca2}', requirements: forLarge(['Large']) }, undefined],
  ])('%s', (_, field, expected) =>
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
      { order, auth: { attributes }, definitions: [definition as any], countryName: 'Austria' },
    ).map(row => row.value)

  test.each<[string, string[] | undefined, string[]]>([
    [
      'by default, hidden fields and those without a value are left out',
      undefined,
      ['mila@dorva.example', '17.05.1990', 'Austria'],
    ],
    [
      "fields are shown in the client's order, and unknown names are ignored",
      ['country', 'constructor', 'email'],
      ['Austria', 'mila@dorva.example'],
    ],
  ])('%s', (_, order, expected) => expect(valuesOf(order)).toEqual(expected))

  test.each<[string, object, unknown, string[]]>([
    ['a refused consent is shown as "Disagreed"', { type: 'bool' }, false, ['Disagreed']],
    ['the chosen option is shown with its title', { type: 'select', metadata: { choices } }, 'small', ['Small']],
    ['a chosen option is hidden if it was removed from the list', { type: 'select', metadata: { choices } }, 'huge', []],
    ['a place is shown with its name', { type: 'location' }, { id: 1, name: 'Dorva Mitte' }, ['Dorva Mitte']],
    ['an empty answer is shown as an empty row', { type: 'text' }, '', ['']],
    ['a field without an answer is hidden', { type: 'text' }, null, []],
    ['a field that the client has hidden in the app is not shown', { type: 'text', show_in_app: false }, 'x', []],
  ])('%s', (_, definition, value, expected) => expect(valuesOf([], { ...field, ...definition }, value)).toEqual(expected))
})

test("the account shows an answer even if the server sends the field's key and the value in other types than the choices", () => {
  const field: any = {
    key: '5',
    name: 'Cups',
    type: 'select',
    show_in_app: true,
    metadata: { choices: [{ value: 2, title: 'Two' }] },
  }
  const user: any = { custom_fields: [{ key: 5, value: '2' }] }
  const rows = [getCustomFieldRows([field], user), getProfileRows(user, { auth: {}, definitions: [field], countryName: '' })]
  expect(rows.map(([row]) => row?.value)).toEqual(['Two', 'Two'])
})

test.each([
  ['an address with only a city is shown as that city', { city: 'Wien' }, 'Wien'],
  ['an address without a city is shown as the street and the postcode', { street: 'Ring 1', city_code: '1010' }, 'Ring 1, 1010'],
  ['an address is shown with the street first', { street: 'Ring 1', city_code: '1010', city: 'Wien' }, 'Ring 1, 1010 Wien'],
  ['an empty address is shown as an empty string', {}, ''],
])('%s', (_, address, text) => expect(getFormattedAddress(address)).toBe(text))

test("a gender is shown with the client's text or the app's, and is hidden if there is neither", () => {
  const textOf = (gender: string, genders_list?: { value: string; title: string }[]) =>
    genderText(gender, 'materialAccountScreen', { genders_list })
  const list = [{ value: 'divers', title: 'Non-binary' }]
  expect(textOf('divers', list)).toBe('Diverse')
  expect(textOf('divers', [...list, { value: '', title: 'Choose' }])).toBe('Non-binary')
  expect(textOf('', [...list, { value: '', title: 'Choose' }])).toBe('')
  expect(textOf('unknown')).toBe('')
})

test('a status that the client hides is not shown', () => {
  const hidden = { id: 2, name: 'Staff', definition_app: { show_in_accout_details: false } }
  expect(statusText([{ id: 1, name: 'Gold' }, hidden, { id: 3, name: 'Friend' }])).toBe('Gold, Friend')
})

test.each([
  ['customers can edit their profile by default', true, {}, {}, {}],
  [
    "customers can't edit their profile if they can change neither name, password nor picture",
    false,
    {},
    { attributes: { name: { editable: false } } },
    {},
  ],
  [
    'the account has an edit button if customers can change only their password',
    true,
    { has_password: true },
    { attributes: { name: { editable: false } } },
    { enable_password_reset: true },
  ],
  [
    "customers can't edit their profile if the client has turned that off",
    false,
    {},
    { account_edit_disabled: true },
    { enable_profile_picture: true },
  ],
])('%s', (_, expected, user, auth, app) => expect(isProfileEditable(user, auth, app)).toBe(expected))
