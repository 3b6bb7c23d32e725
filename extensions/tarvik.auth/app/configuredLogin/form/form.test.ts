import { dev } from '@app/device/dev'
import type { CustomUserField, UserProfile } from 'brivola.application/app/customer/types'
import { I18n } from 'brivola.i18n/app/I18n'
import { getTranslationsFromExtensions } from 'brivola.i18n/app/start/mergeTranslations'
import dayjs from 'dayjs'
import { startStore } from '../../../test/startStore'
import { changedAnswers, filledAnswers } from '../../fields/sentAnswers'
import { brivola } from '../../texts'
import { answersToSend, createForm, type FlowForm, type FormValues, type LoginFlowFieldSettings } from './flowForm'
import { isFormValid } from './isFormValid'
import { profileValues } from './profileValues'

const store = startStore()
beforeAll(() => {
  I18n.translations = getTranslationsFromExtensions({ auth: { brivola } })
  I18n.locale = 'en'
  jest.spyOn(console, 'warn').mockImplementation()
})
beforeEach(() => {
  dev.reset()
  store.setSettings({ auth: {} })
})

/** Creates a form with a field for each value. */
function formWith(values: FormValues, settings: Record<string, LoginFlowFieldSettings> = {}) {
  const form = createForm(values)
  for (const name of Object.keys(values)) form.addField(name, { settings: settings[name] ?? {} })
  return form
}

const registrationBy = (form: FlowForm) => filledAnswers(answersToSend(form.state()))

const inYears = (years: number, days = 0) => dayjs().add(years, 'year').add(days, 'day').format('YYYY-MM-DD')
const required = { required: true }
const rule = (validators: object) => ({ required: true, validators })
const ages = { minimum_age: 18, error_messages: { minimum_age: 'Too young' } }
const code = { enabled: true, regex: '^\\d{4}$', error_message: 'Four digits', max_length: 1 }

test.each<[string, string, unknown, object, string | undefined]>([
  ['rejects an empty field', 'nickname', '', required, 'Please fill out all fields correctly'],
  ['rejects a field that contains only blanks', 'nickname', '  ', required, 'Please fill out all fields correctly'],
  ['accepts a choice whose value is 0', 'cups', 0, required, undefined],
  ['accepts "no" as an answer', 'nickname', false, required, undefined],
  ['accepts an empty optional field', 'email', '', {}, undefined],
  ['rejects an empty email address', 'email', '', required, 'Please, enter valid E-Mail address'],
  ['rejects an incomplete email address', 'email', 'mila@', {}, 'Please, enter valid E-Mail address'],
  ['rejects an empty birthday', 'birthday', '', required, 'The birthday is not valid'],
  ['rejects today as a birthday', 'birthday', inYears(0), required, 'The birthday is not valid'],
  ['rejects tomorrow as a birthday', 'birthday', inYears(0, 1), required, 'The birthday is not valid'],
  ['rejects 31 February as a birthday', 'birthday', '2000-02-31', required, 'The birthday is not valid'],
  ['accepts 29 February of a leap year as a birthday', 'birthday', '2000-02-29', required, undefined],
  ['accepts a phone number with six digits', 'phone', '123456', required, undefined],
  ['accepts a phone number with slash and hyphen', 'phone', '0660/123-45 67', required, undefined],
  ['rejects a phone number with a letter', 'phone', '123 456a', required, 'Phone number is not valid'],
  [
    "doesn't apply the client's text pattern to a choice from a list",
    'custom_fields.size',
    { value: '1234' },
    rule(code),
    undefined,
  ],
  ["shows the client's own message if nothing was chosen", 'gender', null, rule(code), 'Four digits'],
  ['accepts a phone number in the field for an email address or phone number', 'identifier', '+4366012345', required, undefined],
  [
    'rejects a name in the field for an email address or phone number',
    'identifier',
    'mila',
    required,
    'Provided email address or phone number is not valid.',
  ],
  ['rejects a password with seven characters', 'password', 'sieben7', required, 'Password must be at least 8 characters long'],
  ['accepts a password with eight characters', 'password', 'achtacht', required, undefined],
  ['rejects a missing country', 'country', { cca2: '', name: '' }, required, 'Please fill out all fields correctly'],
  [
    'accepts a country even if the client requires a minimum length',
    'country',
    { cca2: 'AT', name: 'Austria' },
    rule({ min_length: 2 }),
    undefined,
  ],
  [
    'requires a text to be longer than `min_length`',
    'nickname',
    'abc',
    rule({ min_length: 3 }),
    'Please fill out all fields correctly',
  ],
  ['accepts a text with more than `min_length` characters', 'nickname', 'abcd', rule({ min_length: 3 }), undefined],
  [
    'accepts a text with exactly `min_length` characters if `max_length` is the same',
    'city_code',
    '1010',
    rule({ min_length: 4, max_length: 4 }),
    undefined,
  ],
  [
    'rejects a shorter text if `min_length` and `max_length` are the same',
    'city_code',
    '101',
    rule({ min_length: 4, max_length: 4 }),
    'Please fill out all fields correctly',
  ],
  [
    'rejects a text with more than `max_length` characters',
    'nickname',
    'abcd',
    rule({ max_length: 3, error_message: 'Too long' }),
    'Too long',
  ],
  ['rejects customers of 17 if they have to be 18', 'birthday', inYears(-18, 1), rule(ages), 'Too young'],
  [
    "rejects tomorrow as a child's birthday if the client sets the minimum age 0",
    'custom_fields.child',
    inYears(0, 1),
    rule({ minimum_age: 0, error_message: 'Not born yet' }),
    'Not born yet',
  ],
  ['accepts customers who turn 18 today', 'birthday', inYears(-18), rule(ages), undefined],
  [
    'rejects customers above the maximum age',
    'birthday',
    inYears(-100),
    rule({ maximum_age: 99, error_message: 'Too old' }),
    'Too old',
  ],
  ['accepts customers of the maximum age', 'birthday', inYears(-100, 1), rule({ maximum_age: 99 }), undefined],
  [
    'rejects tomorrow, even if there is only a maximum age',
    'birthday',
    inYears(0, 1),
    rule({ maximum_age: 12, error_message: 'No' }),
    'No',
  ],
  ["rejects a text that doesn't match the client's pattern", 'pin', 'abcd', rule(code), 'Four digits'],
  ["ignores the length limit of a text that matches the client's pattern", 'pin', '1234', rule(code), undefined],
  [
    "still checks the length of a text if the client's pattern is invalid",
    'pin',
    '1234',
    rule({ ...code, regex: '(' }),
    'Four digits',
  ],
  ["doesn't check whether the customer has accepted the terms", 'tos', false, required, undefined],
])('the form %s', (_, name, value, settings, message) => {
  expect(isFormValid(formWith({ [name]: value }, { [name]: settings }))).toBe(!message)
  expect(dev.alert.shown?.message).toBe(message)
})

test("the client's pattern for passwords replaces the app's rule, unless the pattern is invalid", () => {
  const form = formWith({ password: 'abcdefgh' }, { password: required })
  const alert = { title: 'Password', message: 'A digit, please' }
  store.setSettings({ auth: { password_validator: { regex: '\\d', alert } } })
  expect(isFormValid(form)).toBe(false)
  expect(dev.alert.shown).toMatchObject(alert)
  dev.reset()
  store.setSettings({ auth: { password_validator: { regex: '^\\S*$', alert } } })
  form.enter({ password: 'mit Milch' })
  expect(isFormValid(form)).toBe(false)
  expect(dev.alert.shown).toMatchObject(alert)
  dev.reset()
  store.setSettings({ auth: { password_validator: { regex: '^\\S*$', alert: { title: 'No spaces' } } } })
  expect(isFormValid(form)).toBe(false)
  expect(dev.alert.shown?.title).toBe('No spaces')
  store.setSettings({ auth: { password_validator: { regex: '(', alert } } })
  expect(isFormValid(form)).toBe(true)
})

test('the answer to one field can make another field required', () => {
  const conditions = [{ key: 'custom_user_field.club', allowed_values: ['gold'] }]
  const settings = { customer_id: { required_conditions: conditions }, city: required }
  const form = formWith({ customer_id: '', city: 'Wien', 'custom_fields.club': 'silver' }, settings)
  expect(isFormValid(form)).toBe(true)
  form.enter({ 'custom_fields.club': 'gold' })
  expect(isFormValid(form)).toBe(false)
  expect(Object.keys(form.state().faults)).toEqual(['customer_id'])
})

test("a field that is only required without an email address stays optional if the customer's profile has one", () => {
  const phone = { required_conditions: [{ key: 'user.email', allowed_values: [''] }] }
  store.signIn({ email: 'mila@dorva.example' })
  expect(isFormValid(formWith({ phone: '' }, { phone }))).toBe(true)
  store.signIn({ email: '' })
  expect(isFormValid(formWith({ phone: '' }, { phone }))).toBe(false)
  expect(isFormValid(formWith({ phone: '', email: 'mila@dorva.example' }, { phone }))).toBe(true)
})

test('fields with errors stay marked until the customer changes them', () => {
  const form = formWith({ customer_id: '', city: '' }, { customer_id: required, city: required })
  expect(isFormValid(form)).toBe(false)
  expect(Object.keys(form.state().faults)).toEqual(['customer_id', 'city'])
  form.enter({ city: 'Wien' })
  expect(Object.keys(form.state().faults)).toEqual(['customer_id'])
})

test("the answers of a step aren't sent after the customer goes back to an earlier step", () => {
  const form = formWith({ first_name: 'Ida' })
  const removeFields = [form.addField('first_name', { settings: {} }), form.addField('city', { settings: required }, '')]
  expect(isFormValid(form)).toBe(false)
  form.enter({ city: 'Linz' })
  expect(registrationBy(form)).toEqual({ first_name: 'Ida', address: { city: 'Linz' } })
  for (const remove of removeFields) remove()
  expect(registrationBy(form)).toEqual({ first_name: 'Ida' })
  form.addField('city', { settings: required }, 'Wien')
  expect(registrationBy(form)).toEqual({ first_name: 'Ida', address: { city: 'Linz' } })
})

test("answers are sent in the server's format", () => {
  const form = formWith({
    email: 'mila@dorva.example',
    phone: '+43660',
    birthday: '1990-05-17',
    gender: '',
    country: { cca2: 'AT', name: 'Austria' },
    city: 'Wien',
    tos: true,
    'custom_fields.cups': 0,
    'custom_fields.news': false,
    'custom_fields.place': { id: 3, name: 'Mitte', value: 3 },
    'custom_fields.empty': null,
  })
  form.addField('guide', {}, 'x')
  expect(registrationBy(form)).toEqual({
    email: 'mila@dorva.example',
    phone_number: '+43660',
    birthday: '1990-05-17',
    address: { country: 'AT', city: 'Wien' },
    custom_fields: [
      { key: 'cups', value: 0 },
      { key: 'news', value: false },
      { key: 'place', value: 3 },
    ],
  })
})

describe('the profile form', () => {
  test('accepts a saved answer that breaks a rule, until the customer changes it', () => {
    const form = formWith({ phone: '0512 1234 DW 5', city: 'Wien' })
    form.enter({ city: 'Graz' })
    expect(isFormValid(form, true)).toBe(true)
    form.enter({ phone: '0512 1234 DW 6' })
    expect(isFormValid(form, true)).toBe(false)
  })

  const definitions = [
    { key: 'since', type: 'date' },
    { key: 'cups', type: 'number' },
    { key: 'size', type: 'select' },
  ] as CustomUserField[]
  const user: Partial<UserProfile> = {
    first_name: 'Mila',
    birthday: '17.05.1990',
    address: { city: 'Wien', country: 'AT', street: '' },
    custom_fields: [
      { key: 'since', value: '2020-02-01' },
      { key: 'cups', value: 0 },
      { key: 'size', value: 0 },
      { key: 'news', value: false },
    ],
  }
  const begin = () => {
    const form = formWith(profileValues(user, definitions))
    form.addField('custom_fields.tea', { settings: {} }, true)
    return form
  }

  test.each<[string, FormValues, object]>([
    ['sends nothing if nothing has changed', {}, {}],
    [
      'sends nothing if the customer has changed a value back, or chosen the same country again',
      { first_name: 'Mila', country: { cca2: 'AT', name: 'Österreich' } },
      {},
    ],
    ['sends a changed name', { first_name: 'Milena' }, { first_name: 'Milena' }],
    ['sends a field that the customer has cleared', { first_name: '', city: '' }, { first_name: '', address: { city: '' } }],
    [
      "sends changes of the client's own fields, including a default that the customer has turned off",
      { 'custom_fields.size': 1, 'custom_fields.cups': '2', 'custom_fields.tea': false },
      {
        custom_fields: [
          { key: 'cups', value: '2' },
          { key: 'size', value: 1 },
          { key: 'tea', value: false },
        ],
      },
    ],
  ])('%s', (_, entered, sent) => {
    const form = begin()
    expect(form.state().values).toMatchObject({ birthday: '1990-05-17', 'custom_fields.cups': '0', 'custom_fields.size': 0 })
    form.enter(entered)
    expect(changedAnswers(answersToSend(form.state()), form.state().initial)).toEqual(sent)
  })
})
