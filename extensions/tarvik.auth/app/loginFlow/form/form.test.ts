import { dev } from '@app/device/dev'
import type { CustomUserField, UserProfile } from 'brivola.application/app/customer/types'
import { I18n } from 'brivola.i18n/app/I18n'
import { getTranslationsFromExtensions } from 'brivola.i18n/app/start/mergeTranslations'
import dayjs from 'dayjs'
import { startStore } from '../../../test/startStore'
import { brivola } from '../../texts'
import { isFormValid } from './isFormValid'
import { normalizeUserProfileData } from './profileForm'
import { normalizeFormData } from './requestBody'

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

const inYears = (years: number, days = 0) => dayjs().add(years, 'year').add(days, 'day').format('DD.MM.YYYY')
const required = { required: true }
const rule = (validators: object) => ({ required: true, validators })
const ages = { minimum_age: 18, error_messages: { minimum_age: 'Too young' } }
const code = { enabled: true, regex: '^\\d{4}$', error_message: 'Four digits', max_length: 1 }

test.each<[string, string, unknown, object, string | undefined]>([
  ['an empty field', 'nickname', '', required, 'Please fill out all fields'],
  ['blanks', 'nickname', '  ', required, 'Please fill out all fields'],
  ['the number 0', 'nickname', 0, required, 'Please fill out all fields'],
  ['no', 'nickname', false, required, undefined],
  ['an empty optional field', 'email', '', {}, undefined],
  ['an empty address', 'email', '', required, 'Please, enter valid E-Mail address'],
  ['half an address', 'email', 'mila@', {}, 'Please, enter valid E-Mail address'],
  ['no birthday', 'birthday', '', required, 'The birthday is not valid'],
  ['a birthday to come', 'birthday', inYears(0, 1), required, 'The birthday is not valid'],
  ['a day that does not exist', 'birthday', '31.02.2000', required, 'The birthday is not valid'],
  ['a birthday', 'birthday', '29.02.2000', required, undefined],
  ['a number with six digits', 'phone', '123456', required, undefined],
  ['a number with a blank', 'phone', '123 456', required, 'Phone number is not valid'],
  ['a number as an identifier', 'identifier', '+4366012345', required, undefined],
  ['a name as an identifier', 'identifier', 'mila', required, 'Provided email address or phone number is not valid.'],
  ['seven characters', 'password', 'sieben7', required, 'Password must be at least 8 characters long'],
  ['eight characters', 'password', 'achtacht', required, undefined],
  ['a country that is not chosen', 'country', { cca2: '', name: '' }, required, 'Please fill out all fields'],
  ['as many characters as the least', 'nickname', 'abc', rule({ min_length: 3 }), 'Please fill out all fields'],
  ['more than the least', 'nickname', 'abcd', rule({ min_length: 3 }), undefined],
  ['too many characters', 'nickname', 'abcd', rule({ max_length: 3, error_message: 'Too long' }), 'Too long'],
  ['somebody of 17', 'birthday', inYears(-18, 1), rule(ages), 'Too young'],
  ['somebody of 18 today', 'birthday', inYears(-18), rule(ages), undefined],
  ['somebody too old', 'birthday', inYears(-100), rule({ maximum_age: 99, error_message: 'Too old' }), 'Too old'],
  ['somebody as old as allowed', 'birthday', inYears(-100, 1), rule({ maximum_age: 99 }), undefined],
  ["a text against the client's expression", 'pin', 'abcd', rule(code), 'Four digits'],
  ['a text that fits it, whatever his other rules say', 'pin', '1234', rule(code), undefined],
  ['a broken expression, then the other rules', 'pin', '1234', rule({ ...code, regex: '(' }), 'Four digits'],
  ['a field that is not shown', 'email', 'mila@', { isHidden: true }, undefined],
  ['the box for the terms', 'tos', false, required, undefined],
])('%s', (_, name, value, settings, message) => {
  expect(isFormValid({ [name]: value, metadata: { [name]: settings } })).toBe(!message)
  expect(dev.alert.shown?.message).toBe(message)
})

test("the client's rule for passwords brings its own words; a broken one leaves the app's", () => {
  const form = { password: 'abcdefgh', metadata: { password: required } }
  const alert = { title: 'Password', message: 'A digit, please' }
  store.setSettings({ auth: { password_validator: { regex: '\\d', alert } } })
  expect(isFormValid(form)).toBe(false)
  expect(dev.alert.shown).toMatchObject(alert)
  dev.reset()
  store.setSettings({ auth: { password_validator: { regex: '^\\S*$', alert } } })
  expect(isFormValid({ ...form, password: 'mit Milch' })).toBe(false)
  expect(dev.alert.shown).toMatchObject(alert)
  store.setSettings({ auth: { password_validator: { regex: '(', alert } } })
  expect(isFormValid(form)).toBe(true)
})

test('conditions look at what is entered; of several faults one is explained and all are marked', () => {
  const conditions = [{ key: 'custom_user_field.club', allowed_values: ['gold'] }]
  const metadata = { card: { required_conditions: conditions }, city: required }
  const form = { card: '', city: '', metadata }
  expect(isFormValid({ ...form, city: 'Wien', 'custom_fields.club': { label: 'Silver', value: 'silver' } })).toBe(true)
  const mark = jest.fn()
  expect(isFormValid({ ...form, 'custom_fields.club': { label: 'Gold', value: 'gold' } }, mark)).toBe(false)
  expect(mark.mock.calls.map(([{ name }]) => name)).toEqual(['card', 'city'])
})

const registered = (...names: string[]) => Object.fromEntries(names.map(name => [name, {}]))

test('the server gets what the steps have asked for, in its own form', () => {
  const form = {
    email: 'mila@dorva.example',
    phone: '+43660',
    birthday: '17.05.1990',
    gender: '',
    country: { cca2: 'AT', name: 'Austria' },
    city: 'Wien',
    tos: true,
    unasked: 'x',
    'custom_fields.size': { label: 'Large', value: 'large' },
    'custom_fields.news': false,
    'custom_fields.place': { id: 3, name: 'Mitte', value: 3 },
    'custom_fields.since': '24.12.2020',
    'custom_fields.empty': null,
  }
  const { unasked, ...asked } = form
  const types = { 'custom_fields.place': { type: 'location' }, 'custom_fields.since': { type: 'date' } }
  expect(normalizeFormData({ ...form, metadata: { ...registered(...Object.keys(asked)), ...types } })).toEqual({
    email: 'mila@dorva.example',
    phone_number: '+43660',
    birthday: '1990-05-17',
    address: { country: 'AT', city: 'Wien' },
    custom_fields: [
      { key: 'size', value: 'large' },
      { key: 'news', value: false },
      { key: 'place', value: 3 },
      { key: 'since', value: '2020-12-24' },
    ],
  })
  expect(normalizeFormData({ birthday: 'gestern', metadata: registered('birthday') })).toEqual({ birthday: 'gestern' })
})

test('a profile that is opened and saved stays as it was; what is emptied is sent empty', () => {
  const definitions = [
    { key: 'since', type: 'date' },
    { key: 'cups', type: 'number' },
  ] as CustomUserField[]
  const user: Partial<UserProfile> = {
    first_name: 'Mila',
    birthday: '1990-05-17',
    address: { city: 'Wien', country: 'AT', street: '' },
    custom_fields: [
      { key: 'since', value: '2020-02-01' },
      { key: 'cups', value: 0 },
      { key: 'news', value: false },
    ],
  }
  const form = normalizeUserProfileData(user, definitions)
  expect(form).toMatchObject({ birthday: '17.05.1990', 'custom_fields.since': '01.02.2020', 'custom_fields.cups': '0' })
  const metadata = { ...registered(...Object.keys(form)), 'custom_fields.since': { type: 'date' } }
  expect(normalizeFormData({ ...form, metadata }, form)).toEqual({
    first_name: 'Mila',
    birthday: '1990-05-17',
    address: { city: 'Wien', country: 'AT' },
    custom_fields: [
      { key: 'since', value: '2020-02-01' },
      { key: 'cups', value: '0' },
      { key: 'news', value: false },
    ],
  })
  expect(normalizeFormData({ city: '', first_name: '', metadata }, form)).toEqual({ address: { city: '' }, first_name: '' })
})
