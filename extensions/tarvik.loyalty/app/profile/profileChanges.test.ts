import { shownDate } from 'tarvik.auth/app/fields/dates'
import { loadTexts } from '../../test/loadTexts'
import { findFault } from './findFault'
import { changesOf, type Entered, savedField } from './profileChanges'

const user = {
  id: 7,
  email: 'mila@dorva.example',
  first_name: 'Mila',
  last_name: 'Berger',
  birthday: '17.05.1990',
  gender: 'female',
  address: { street: 'Neubaugasse', city: 'Wien', city_code: '1070', state: 'Wien', country: 'AT' },
  custom_fields: [
    { key: 'cups', value: 2 },
    { key: 'place', value: { id: 4, name: 'Dorva Mitte' } },
  ],
}
const choices = [
  { value: 'small', title: 'Small' },
  { value: 'large', title: 'Large', default: true },
]
const definitions: any[] = [
  { key: 'cups', name: 'Cups', type: 'number' },
  { key: 'place', name: 'Place', type: 'location' },
  { key: 'size', name: 'Size', type: 'select', metadata: { choices } },
  { key: 'newsletter', name: 'News', type: 'bool', metadata: { default: true } },
  { key: 'nickname', name: 'Nickname', type: 'text' },
]
const drawn = ['email', 'first_name', 'birthday', 'city'] as const
const entering = (fields = {}, customFields = {}): Entered => ({ fields, customFields })

beforeAll(loadTexts)

test.each<[string, Entered, object]>([
  ['no default values if nothing was entered', entering(), {}],
  ['a new city without the rest of the address', entering({ city: 'Graz' }), { address: { city: 'Graz' } }],
  ['a new country as its code', entering({ country: { cca2: 'DE', name: 'Deutschland' } }), { address: { country: 'DE' } }],
  ['nothing if the same country was chosen again', entering({ country: { cca2: 'AT', name: 'Austria' } }), {}],
  ['nothing if the same birthday was entered again', entering({ birthday: '1990-05-17' }), {}],
  ['a deleted birthday', entering({ birthday: '' }), { birthday: '' }],
  ['nothing for texts that were changed back', entering({ first_name: 'Mila' }, { nickname: '' }), {}],
  ['nothing for a deleted email address, so the saved one stays', entering({ email: '' }), {}],
  ['nothing for the same email address in capitals', entering({ email: 'MILA@dorva.example' }), {}],
  ['a new email address', entering({ email: 'm@dorva.example' }), { email: 'm@dorva.example' }],
  ['nothing if the same place was chosen again', entering({}, { place: { id: 4, name: 'Dorva Mitte', value: 4 } }), {}],
  [
    'a deleted number and a switch that was turned off',
    entering({}, { size: choices[1], newsletter: false, cups: '' }),
    {
      custom_fields: [
        { key: 'size', value: 'large' },
        { key: 'newsletter', value: false },
        { key: 'cups', value: '' },
      ],
    },
  ],
])('saving the profile sends %s', (_, entered, expected) => expect(changesOf(user, entered)).toEqual(expected))

test.each(['DD.MM.YYYY', 'YYYY.MM.DD.', 'D/M/YYYY'])('a birthday that the form shows as %s is sent as the same day', date => {
  for (const birthday of ['1990-05-07', '07.05.1990']) {
    expect(savedField({ birthday }, 'birthday')).toBe('1990-05-07')
    const parts = shownDate(birthday, date).split(/\D/).filter(Boolean).map(Number)
    expect(new Set(parts)).toEqual(new Set([7, 5, 1990]))
  }
})

describe('checking the profile form', () => {
  const faultOf = (attributes: object, entered: Entered, of = user, asked = definitions) =>
    findFault({ user: of, entered, drawn: [...drawn], definitions: asked, settings: { attributes } } as any)
  const onlyFor = (values: unknown) => ({ required_conditions: [{ key: 'user.gender', allowed_values: values }] })

  test.each<[string, object, Entered, string | undefined]>([
    ["a required field can't contain only spaces", { city: { required: true } }, entering({ city: ' ' }), 'city'],
    [
      'if the name and the city are missing, the customer is asked for the name first',
      { city: { required: true }, name: { required: true } },
      entering({ city: '', first_name: '' }),
      'first_name',
    ],
    ["a required field that isn't shown doesn't prevent saving", { customer_id: { required: true } }, entering(), undefined],
    ['a field is required if its condition is met', { city: onlyFor(['female']) }, entering({ city: '' }), 'city'],
    [
      "a field is optional if its condition isn't met, even if `required` is true",
      { city: { ...onlyFor(['male']), required: true } },
      entering({ city: '' }),
      undefined,
    ],
    [
      'a field is optional if its condition for being required is invalid',
      { city: onlyFor('female') },
      entering({ city: '' }),
      undefined,
    ],
    [
      "a field must match the client's regular expression",
      { city: { validators: { enabled: true, regex: '^W', error_message: 'No' } } },
      entering({ city: 'Graz' }),
      'city',
    ],
    [
      "a saved answer that doesn't match it is accepted, even if the customer types it again",
      { city: { validators: { enabled: true, regex: '^G', error_message: 'No' } } },
      entering({ first_name: 'Milena', city: 'Wien' }),
      undefined,
    ],
    ["a birthday can't be in the future", {}, entering({ birthday: '2999-01-01' }), 'birthday'],
    ["the email address can't be removed", {}, entering({ email: '' }), 'email'],
  ])('%s', (_, attributes, entered, name) => expect(faultOf(attributes, entered)?.name).toBe(name))

  test('a required customer number can be saved as a number', () => {
    const numbered = { ...user, customer_id: 4711 }
    const settings = { attributes: { customer_id: { required: true } } }
    expect(
      findFault({ user: numbered, entered: entering(), drawn: ['customer_id'], definitions: [], settings } as any),
    ).toBeUndefined()
  })

  test('customers without an email address can leave it empty', () => {
    expect(faultOf({}, entering({ email: '' }), { ...user, email: '' })).toBeUndefined()
  })

  test("a question that doesn't concern the customer can stay unanswered", () => {
    const since = { key: 'since', name: 'Since', type: 'date', required: true }
    const onlyFor = (cups: number) => ({
      ...since,
      required_conditions: [{ key: 'custom_user_field.cups', allowed_values: [cups] }],
    })
    expect([2, 3].map(cups => faultOf({}, entering(), user, [onlyFor(cups)])?.name)).toEqual(['since', undefined])
  })

  test('an answer must match the regular expression of its question, even if a profile field has the same key', () => {
    const validators = { enabled: true, regex: '^[A-Z]', error_message: 'Begin with a capital, please' }
    const dog = { key: 'first_name', name: "Your dog's name", type: 'text', validators }
    const faults = ['rex', 'Rex'].map(first_name => faultOf({}, entering({}, { first_name }), user, [dog]))
    expect(faults).toEqual([expect.objectContaining({ name: 'first_name', message: validators.error_message }), undefined])
  })

  test('a required select field needs an answer, but a required switch may be off', () => {
    const size = { ...definitions[2], required: true }
    expect(faultOf({}, entering({}, { size: { title: 'Size', value: '' } }), user, [size])).toMatchObject({
      name: 'size',
      message: 'Please fill out the Size',
    })
    expect(faultOf({}, entering({}, { size: { title: 'Choose', value: 'placeholder' } }), user, [size])).toBeUndefined()
    expect(faultOf({}, entering({}, { newsletter: false }), user, [{ ...definitions[3], required: true }])).toBeUndefined()
  })
})
