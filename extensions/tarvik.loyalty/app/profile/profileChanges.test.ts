import { shownDate } from 'tarvik.auth/app/fields/dates'
import { setDateFormat } from 'tarvik.vrelmont/app/texts/formats'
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
  ['nothing, without defaults that nobody chose', entering(), {}],
  ["a city: the rest of the address is not the form's matter", entering({ city: 'Graz' }), { address: { city: 'Graz' } }],
  ['a country: its code', entering({ country: { cca2: 'DE', name: 'Deutschland' } }), { address: { country: 'DE' } }],
  ['the same country', entering({ country: { cca2: 'AT', name: 'Austria' } }), {}],
  ['the same birthday', entering({ birthday: '1990-05-17' }), {}],
  ['an emptied birthday', entering({ birthday: '' }), { birthday: '' }],
  ['texts that were changed back', entering({ first_name: 'Mila' }, { nickname: '' }), {}],
  ['an emptied e-mail address: the saved one stays', entering({ email: '' }), {}],
  ['an address in capitals', entering({ email: 'MILA@dorva.example' }), {}],
  ['another address', entering({ email: 'm@dorva.example' }), { email: 'm@dorva.example' }],
  ['the same place, picked anew', entering({}, { place: { id: 4, name: 'Dorva Mitte', value: 4 } }), {}],
  [
    'a default that the customer confirms, a switch and an emptied number',
    entering({}, { size: choices[1], newsletter: false, cups: '' }),
    {
      custom_fields: [
        { key: 'size', value: 'large' },
        { key: 'newsletter', value: false },
        { key: 'cups', value: '' },
      ],
    },
  ],
])('the request contains only changed fields: %s', (_, entered, expected) => expect(changesOf(user, entered)).toEqual(expected))

test.each(['DD.MM.YYYY', 'YYYY.MM.DD.', 'D/M/YYYY'])('a birthday shown as %s is sent as the same day', date => {
  const usual = { datetime: '', datetimeHHmm: '', dateWithWrittenMonth: '', time: '' }
  setDateFormat({ ...usual, date })
  for (const birthday of ['1990-05-07', '07.05.1990']) {
    expect(savedField({ birthday }, 'birthday')).toBe('1990-05-07')
    const parts = shownDate(birthday).split(/\D/).filter(Boolean).map(Number)
    expect(new Set(parts)).toEqual(new Set([7, 5, 1990]))
  }
})

describe('checking the form', () => {
  const faultOf = (attributes: object, entered: Entered, of = user, asked = definitions) =>
    findFault({ user: of, entered, drawn: [...drawn], definitions: asked, settings: { attributes } } as any)
  const onlyFor = (values: unknown) => ({ required_conditions: [{ key: 'user.gender', allowed_values: values }] })

  test.each<[string, object, Entered, string | undefined]>([
    ['a required field of blanks', { city: { required: true } }, entering({ city: ' ' }), 'city'],
    [
      'the name before the city',
      { city: { required: true }, name: { required: true } },
      entering({ city: '', first_name: '' }),
      'first_name',
    ],
    ['no field that the form does not show', { customer_id: { required: true } }, entering(), undefined],
    ['a condition that is met', { city: onlyFor(['female']) }, entering({ city: '' }), 'city'],
    [
      'no condition that is not met, whatever `required` says',
      { city: { ...onlyFor(['male']), required: true } },
      entering({ city: '' }),
      undefined,
    ],
    ['no condition without a list', { city: onlyFor('female') }, entering({ city: '' }), undefined],
    [
      "the client's expression",
      { city: { validators: { enabled: true, regex: '^W', error_message: 'No' } } },
      entering({ city: 'Graz' }),
      'city',
    ],
    ['a birthday to come', {}, entering({ birthday: '2999-01-01' }), 'birthday'],
  ])('%s', (_, attributes, entered, name) => expect(faultOf(attributes, entered)?.name).toBe(name))

  test('a required field of the client can’t be left at its placeholder, but a switch always counts as answered', () => {
    const size = { ...definitions[2], required: true }
    expect(faultOf({}, entering({}, { size: { title: 'Size', value: '' } }), user, [size])).toMatchObject({
      name: 'size',
      message: 'Please fill out the Size',
    })
    expect(faultOf({}, entering({}, { size: { title: 'Choose', value: 'placeholder' } }), user, [size])).toBeUndefined()
    expect(faultOf({}, entering({}, { newsletter: false }), user, [{ ...definitions[3], required: true }])).toBeUndefined()
  })
})
