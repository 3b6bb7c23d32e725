import type { CustomUserField } from 'brivola.application/app/customer/types'
import { startStore } from '../../test/startStore'
import { findInvalidField } from '../fields/classicChecks'
import { initialCustomValues } from '../fields/customUserFields'
import { emptyValues, type RegistrationTask, type RegistrationValues } from './registration'
import { createSignupSteps, fieldsOfStep, findMissingUserFields } from './signupSteps'
import { getRequestBody } from './useSubmission'

jest.mock('../country/setupScreenSettings', () => ({
  setupScreenSettings: { isEnabled: () => mockSetup.on, isResidenceCountry: () => true },
}))
jest.mock('brivola.application/app/customer/currentCountry', () => ({
  ...jest.requireActual('brivola.application/app/customer/currentCountry'),
  getCurrentCountry: () => 'AT',
}))
const mockSetup = { on: false }

const signup: RegistrationTask = {
  signupMode: true,
  needsTos: false,
  authSettings: {},
  appSettings: {},
  missing: {},
  enteredAtLogin: [],
  customFields: [],
  alwaysRequired: ['email', 'password', 'password_repeat', 'terms_and_privacy', 'friend_invite'],
  canDraw: () => true,
  layouts: [],
}
const verification: RegistrationTask = { ...signup, signupMode: false, alwaysRequired: [] }
const values = (entered: Partial<RegistrationValues> = {}): RegistrationValues => ({ ...emptyValues, ...entered })
const keys = (task: RegistrationTask) =>
  createSignupSteps(task, emptyValues).map(({ groups }) => groups.flatMap(group => group.attributes.map(({ key }) => key)))

const size: CustomUserField = {
  key: 'size',
  name: 'Size',
  type: 'select',
  required: true,
  metadata: { choices: [{ value: 's', title: 'Small' }] },
}

test.each<[string, RegistrationTask, string[][]]>([
  ['new customers are asked for their email address, name and password', signup, [['email', 'email_repeat', 'name', 'password']]],
  [
    'an email address that was entered on the login screen is not asked for again',
    { ...signup, enteredAtLogin: ['email'] },
    [['name', 'password']],
  ],
  [
    "a required gender is added if the client's own steps lack it",
    {
      ...signup,
      appSettings: { registration_require_gender: true },
      authSettings: { signup_steps: [{ groups: [{ attributes: [{ key: 'email' }, { key: 'password' }] }] }] },
    },
    [['email', 'password', 'gender']],
  ],
  [
    'new customers are always asked for their gender if the server requires an answer',
    { ...signup, authSettings: { attributes: { gender: { required: true, required_conditions: [] } } } },
    [['email', 'email_repeat', 'name', 'password', 'gender']],
  ],
  [
    'a step that asks for the first name also asks for the last name',
    {
      ...verification,
      missing: { userAttributes: ['name'] },
      authSettings: { signup_steps: [{ groups: [{ attributes: [{ key: 'first_name' }] }] }] },
    },
    [['first_name', 'last_name']],
  ],
  [
    "one of the client's own fields may have the same name as a profile field, and both are asked for",
    {
      ...verification,
      missing: { userAttributes: ['city'] },
      customFields: [{ ...size, key: 'city' }],
      authSettings: { signup_steps: [{ groups: [{ attributes: [{ key: 'city' }] }] }] },
    },
    [['city'], ['city']],
  ],
  [
    'customers who only lack consent to new terms get a step for the terms',
    { ...verification, needsTos: true },
    [['terms_and_privacy']],
  ],
  [
    'missing required and optional data are asked for in separate steps',
    {
      ...verification,
      missing: { userAttributes: ['birthday', 'city'] },
      authSettings: { attributes: { birthday: { ask_after_login: true }, city: { required: true } } },
      customFields: [size],
    },
    [['city', 'size'], ['birthday']],
  ],
  [
    "a required custom field that the client's own steps lack gets an extra step",
    {
      ...verification,
      missing: { userAttributes: ['city'] },
      customFields: [size],
      authSettings: { signup_steps: [{ groups: [{ attributes: [{ key: 'city_code' }, { key: 'phone' }] }] }, { groups: [] }] },
    },
    [['city_code'], ['size']],
  ],
])('%s', (_name, task, expected) => {
  expect(keys(task)).toEqual(expected)
})

test("a field that the screen doesn't show is not checked", () => {
  const step = { groups: [{ attributes: [{ key: 'password' }, { key: 'passwordRepeat' }] }] }
  const entered = values({ password: 'secret-enough' })
  const { userFields } = fieldsOfStep(step, { ...signup, canDraw: ({ key }) => key === 'password' }, entered)
  expect(findInvalidField(userFields, {})).toBeUndefined()
})

test.each<[string, RegistrationTask, object, string[]]>([
  [
    'new customers have to fill in all required fields',
    signup,
    { email: ' ', first_name: '', last_name: '', phone: '' },
    ['email', 'first_name', 'last_name'],
  ],
  [
    'customers who enter their first name also have to enter their last name',
    verification,
    { first_name: 'Ida', last_name: '' },
    ['last_name'],
  ],
  [
    "a field can be required for some postcodes, even if the client's settings use the older name of that field",
    {
      ...signup,
      authSettings: {
        attributes: { state: { required_conditions: [{ key: 'user.cityCode', allowed_values: ['1010'] }] } },
      },
    },
    { state: '' },
    ['state'],
  ],
  [
    'signed-in customers may leave fields empty that their profile already contains',
    verification,
    { email: '', first_name: '', last_name: '' },
    [],
  ],
])('%s', (_name, task, userFields, missing) => {
  expect(findMissingUserFields(userFields, task, values({ city_code: '1010' }))).toEqual(missing)
})

const tomorrow = new Date(Date.now() + 86_400_000).toLocaleDateString('de-DE', {
  day: '2-digit',
  month: '2-digit',
  year: 'numeric',
})

test.each<[string, Partial<RegistrationValues>, object, unknown]>([
  ['an incomplete email address is rejected', { email: 'mila@dorva' }, {}, 'BAD_EMAIL_ADDRESS'],
  [
    'an email address is rejected if the customer repeats it differently',
    { email: 'a@b.at', email_repeat: 'a@b.de' },
    {},
    'EMAIL_REPEAT_NOT_EQUAL',
  ],
  ['a password of seven characters is too short', { password: 'seven77' }, {}, 'BAD_PASSWORD'],
  [
    "a short password is accepted if it matches the client's own rule",
    { password: 'abc' },
    { password_validator: { regex: '^\\w+$' } },
    undefined,
  ],
  [
    "a short password is rejected if the client's own rule is invalid",
    { password: 'seven77' },
    { password_validator: { regex: '(' } },
    'BAD_PASSWORD',
  ],
  [
    "a long password that breaks the client's own rule is rejected",
    { password: 'long-enough' },
    { password_validator: { regex: '\\d' } },
    expect.any(Object),
  ],
  [
    "customers who are older than the client's maximum age are rejected",
    { birthday: '01.01.1990' },
    { maximum_allowed_age: 18 },
    expect.any(Object),
  ],
  ['a birthday in the future is rejected', { birthday: tomorrow }, {}, 'BIRTHDAY_IN_FUTURE'],
  ['a birthday in the year 1800 is rejected', { birthday: '01.01.1800' }, {}, 'BIRTHDAY_MAX_AGE'],
  ['a phone number of seven digits is accepted if it starts with a plus sign', { phone: '+1234567' }, {}, undefined],
  ['a phone number of seven digits is rejected if it has no plus sign', { phone: '1234567' }, {}, 'BAD_PHONE_NUMBER'],
  ['a phone number may contain a space', { phone: '0664 1234567' }, {}, undefined],
  ['a phone number with a letter is rejected', { phone: '0664 12345G7' }, {}, 'BAD_PHONE_NUMBER'],
])('%s', (_, entered, settings, verdict) => {
  expect(findInvalidField(entered, settings)?.verdict).toEqual(verdict)
})

const [news, sms]: CustomUserField[] = ['news', 'sms'].map(key => ({ key, name: key, type: 'bool' }))
const forNews = { componentKey: 'contact', attributes: [news!, sms!].map(({ key }) => ({ key, type: 'custom_user_field' })) }
const ifNews = [{ key: 'custom_user_field.news', allowed_values: [true] }]
const bodyOf = (task: RegistrationTask, entered: Partial<RegistrationValues>) =>
  getRequestBody(createSignupSteps(task, emptyValues), task, values(entered))

test('only fields that are filled in are sent, and a first name only together with a last name', () => {
  const club: CustomUserField = { ...size, key: 'club' }
  const customUserFields = { ...initialCustomValues([size]), club: { title: 'Club', value: 'c' }, news: false }
  const answers = { email: 'mila@dorva.example', first_name: 'Mila', birthday: '2000-01-31' }
  const attributes = { gender: { required: true }, birthday: { required: true } }
  const task = { ...signup, authSettings: { attributes }, customFields: [size, club, { ...news!, required: true }] }
  expect(bodyOf(task, { ...answers, gender: { title: 'Gender', value: 0 }, customUserFields })).toEqual({
    email: 'mila@dorva.example',
    birthday: '2000-01-31',
    custom_fields: [
      { key: 'club', value: 'c' },
      { key: 'news', value: false },
    ],
  })
})

test.each<[string, Partial<RegistrationTask>, Partial<RegistrationValues>, unknown[]]>([
  [
    'a question that has disappeared again, because the customer has changed another answer, is not sent',
    {
      customFields: [news!, sms!],
      authSettings: { signup_steps: [{ groups: [forNews] }] },
      layouts: [
        {
          key: 'contact',
          props: { children: [{ components: [{ props: { key: 'news' } }, { props: { key: 'sms' }, requirements: ifNews }] }] },
        },
      ],
    },
    { customUserFields: { news: false, sms: true } },
    [{ key: 'news', value: false }],
  ],
  [
    'a switch that needs an email address is sent as off after the customer has removed the address',
    { customFields: [{ ...news!, required: true, metadata: { requirements: { email: { message: '', action_text: '' } } } }] },
    { email: '', customUserFields: { news: true } },
    [{ key: 'news', value: false }],
  ],
  [
    'a switch that the server asks for is sent even if the customer leaves it off',
    { customFields: [{ ...news!, required: true }] },
    {},
    [{ key: 'news', value: false }],
  ],
])('%s', (_name, task, entered, sent) => {
  expect(bodyOf({ ...verification, ...task }, entered).custom_fields).toEqual(sent)
})

test('if the customer enters no country, the one chosen in the app is sent', () => {
  startStore()
  mockSetup.on = true
  expect(bodyOf(signup, {})).toEqual({
    address: { country: 'AT' },
    custom_fields: [{ key: 'current_country', value: 'AT' }],
  })
  mockSetup.on = false
})
