import { dev } from '@app/device/dev'
import { I18n } from 'brivola.i18n/app/I18n'
import { validateAttributeFields, validateUserFieldsWithRegex } from './classicChecks'

const fiveDigits = { enabled: true, regex: '^\\d{5}$', error_message: 'Five digits, please' }

test.each([
  ['a failing value', { cityCode: '1234' }, { city_code: { validators: fiveDigits } }, true],
  ['a passing value', { cityCode: '12345' }, { city_code: { validators: fiveDigits } }, false],
  ['a rule that is turned off', { cityCode: '1' }, { city_code: { validators: { ...fiveDigits, enabled: undefined } } }, false],
  ['a broken expression', { cityCode: '1' }, { city_code: { validators: { ...fiveDigits, regex: '(' } } }, false],
  ['an empty optional field', { cityCode: '' }, { city_code: { validators: fiveDigits } }, false],
  ['an empty required field', { cityCode: '' }, { city_code: { required: true, validators: fiveDigits } }, true],
  [
    'a last name that breaks the rule for names',
    { firstName: '12345', lastName: 'x' },
    { name: { validators: fiveDigits } },
    true,
  ],
  ['a field named like a built-in member', { constructor: 'x' }, {}, false],
])("the client's regular expressions check what customers type: %s", (_, values, settings, fails) => {
  jest.spyOn(console, 'warn').mockImplementation()
  expect(validateUserFieldsWithRegex(values, settings)?.message).toBe(fails ? fiveDigits.error_message : undefined)
})

describe('the check of a profile form before it is sent', () => {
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
    ['accepts a day that does not exist', { birthday: '2000-02-30' }, undefined, true],
    ['rejects a customer who is a day too young', { birthday: '2006-06-16' }, rules('birthday', { minimum_age: 18 }), false],
    ['accepts a customer who is old enough today', { birthday: '2006-06-15' }, rules('birthday', { minimum_age: 18 }), true],
    ['rejects a text that is too short', { city: 'ab' }, rules('city', { min_length: 3 }), false],
    ['rejects a text that is too long', { city: 'abcd' }, rules('city', { min_length: 1, max_length: 3 }), false],
    ['accepts a text that is long enough', { city: 'abc' }, rules('city', { min_length: 3 }), true],
    ['accepts a number, whatever its length', { city: 12 }, rules('city', { min_length: 3 }), true],
  ])('%s', (_, fields, settings, expected) => {
    expect(validateAttributeFields(fields, settings)).toBe(expected)
  })

  test.each([
    [{ error_messages: { minimum_age: 'Ab 18!' }, error_message: 'Anders' }, 'Ab 18!'],
    [{ error_message: 'Erst ab 18' }, 'Erst ab 18'],
    [{}, 'tarvik.auth.errorMessages.birthdayInFuture'],
  ])('with the messages %j, a customer who is too young sees the most specific one', (words, message) => {
    jest.spyOn(I18n, 't').mockImplementation(String)
    validateAttributeFields({ birthday: '2010-01-01' }, rules('birthday', { minimum_age: 18, ...words }))
    expect(dev.alert.shown?.message).toBe(message)
  })

  test('the alert explains only the first invalid field', () => {
    const settings = {
      attributes: { city: { validators: { min_length: 3, error_message: 'City!' } }, state: { validators: { min_length: 3 } } },
    }
    validateAttributeFields({ city: 'x', state: 'y' }, settings)
    expect(dev.alert.shown?.message).toBe('City!')
    dev.alert.press('OK')
    expect(dev.alert.shown).toBeNull()
  })
})
