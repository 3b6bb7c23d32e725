import { dev } from '@app/device/dev'
import { I18n } from 'brivola.i18n/app/I18n'
import { validateAttributeFields, validateUserFieldsWithRegex } from './classicChecks'

const fiveDigits = { enabled: true, regex: '^\\d{5}$', error_message: 'Five digits, please' }

test.each([
  [
    "a text that doesn't match the client's regular expression is rejected",
    { cityCode: '1234' },
    { city_code: { validators: fiveDigits } },
    true,
  ],
  [
    "a text that matches the client's regular expression is accepted",
    { cityCode: '12345' },
    { city_code: { validators: fiveDigits } },
    false,
  ],
  [
    "a text needn't match the client's regular expression if the expression is turned off",
    { cityCode: '1' },
    { city_code: { validators: { ...fiveDigits, enabled: undefined } } },
    false,
  ],
  [
    'an invalid regular expression is ignored',
    { cityCode: '1' },
    { city_code: { validators: { ...fiveDigits, regex: '(' } } },
    false,
  ],
  [
    'an optional field may be empty, even if its regular expression demands a text',
    { cityCode: '' },
    { city_code: { validators: fiveDigits } },
    false,
  ],
  [
    'an empty required field is rejected by its regular expression',
    { cityCode: '' },
    { city_code: { required: true, validators: fiveDigits } },
    true,
  ],
  [
    "an empty field needn't match the client's regular expression if it is only required under conditions",
    { cityCode: '' },
    { city_code: { required: true, required_conditions: [], validators: fiveDigits } },
    false,
  ],
  [
    'the regular expression for names also checks the last name',
    { firstName: '12345', lastName: 'x' },
    { name: { validators: fiveDigits } },
    true,
  ],
  [
    'a birthday is accepted if it matches the regular expression as the customer sees it',
    { birthday: '1990-05-17' },
    { birthday: { validators: { ...fiveDigits, regex: '^\\d\\d\\.\\d\\d\\.\\d{4}$' } } },
    false,
  ],
  ['a field without settings is accepted, even if its name is "constructor"', { constructor: 'x' }, {}, false],
])('%s', (_, values, settings, fails) => {
  jest.spyOn(console, 'warn').mockImplementation()
  expect(validateUserFieldsWithRegex(values, settings)?.message).toBe(fails ? fiveDigits.error_message : undefined)
})

describe('the check of a profile form', () => {
  beforeEach(() => {
    dev.reset()
    jest.spyOn(console, 'warn').mockImplementation()
    jest.useFakeTimers({ now: new Date(2024, 5, 15, 10) })
  })
  afterEach(() => jest.useRealTimers())

  const rules = (name: string, validators: object) => ({ attributes: { [name]: { validators } } })
  test.each([
    ['rejects a birthday today', { birthday: '15.06.2024' }, undefined, false],
    ['accepts a birthday yesterday', { birthday: '2024-06-14' }, undefined, true],
    ['accepts 30 February as a birthday', { birthday: '2000-02-30' }, undefined, true],
    ['rejects a customer who is a day too young', { birthday: '2006-06-16' }, rules('birthday', { minimum_age: 18 }), false],
    ['accepts a customer who is old enough today', { birthday: '2006-06-15' }, rules('birthday', { minimum_age: 18 }), true],
    ['rejects a text that is too short', { city: 'ab' }, rules('city', { min_length: 3 }), false],
    ['rejects a text that is too long', { city: 'abcd' }, rules('city', { min_length: 1, max_length: 3 }), false],
    ['accepts a text that is long enough', { city: 'abc' }, rules('city', { min_length: 3 }), true],
    ['applies length limits only to texts, not to numbers', { city: 12 }, rules('city', { min_length: 3 }), true],
  ])('%s', (_, fields, settings, expected) => {
    expect(validateAttributeFields(fields, settings)).toBe(expected)
  })

  test.each([
    [
      "tells customers who are too young the client's message about the minimum age",
      { error_messages: { minimum_age: 'Ab 18!' }, error_message: 'Anders' },
      'Ab 18!',
    ],
    [
      "shows the client's general message if there is no message about the minimum age",
      { error_message: 'Erst ab 18' },
      'Erst ab 18',
    ],
    ['shows a default message to customers who are too young', {}, 'tarvik.auth.errorMessages.birthdayInFuture'],
  ])('%s', (_, words, message) => {
    jest.spyOn(I18n, 't').mockImplementation(String)
    validateAttributeFields({ birthday: '2010-01-01' }, rules('birthday', { minimum_age: 18, ...words }))
    expect(dev.alert.shown?.message).toBe(message)
  })

  test('explains only the first invalid field', () => {
    const settings = {
      attributes: { city: { validators: { min_length: 3, error_message: 'City!' } }, state: { validators: { min_length: 3 } } },
    }
    validateAttributeFields({ city: 'x', state: 'y' }, settings)
    expect(dev.alert.shown?.message).toBe('City!')
    dev.alert.press('OK')
    expect(dev.alert.shown).toBeNull()
  })
})
