import { I18n } from 'brivola.i18n/app/I18n'
import { en as auth } from 'tarvik.auth/app/translations/en'
import { loadTexts } from '../../test/loadTexts'
import { en } from '../translations/en'
import { findPasswordFault, passwordTaskOf } from './passwordRules'

beforeAll(() => {
  loadTexts()
  I18n.translations = { en: { tarvik: { loyalty: en, auth } } }
})

const digit = { password_validator: { regex: '\\d', alert: { title: 'Weak', message: 'One digit, please' } } }
const removedRule = { password_validator: { regex: undefined, alert: undefined } }

test.each<[string, string[], object, string | undefined]>([
  ['customers have to enter their old password', ['', 'long enough', 'long enough'], {}, 'Please fill out all fields.'],
  [
    'a new password of seven letters is too short',
    ['old', 'sevenxx', 'sevenxx'],
    {},
    'New password must be at least 8 characters long.',
  ],
  ['a new password of eight letters is long enough', ['old', 'eightxxx', 'eightxxx'], {}, undefined],
  [
    'customers have to repeat the new password with the same capital letters',
    ['old', 'eightxxx', 'Eightxxx'],
    {},
    'The new passwords do not match',
  ],
  [
    "the client's message is shown if a new password breaks the client's rule",
    ['old', 'no digit here', 'no digit here'],
    digit,
    'One digit, please',
  ],
  [
    'a default message is shown if a new password breaks a rule for which the client has none',
    ['old', 'no digit here', 'no digit here'],
    { password_validator: { regex: '\\d', alert: { title: null, message: null } } },
    auth.errorMessages.simplePassword,
  ],
  ["a short password is accepted if it meets the client's rule", ['old', 'a1', 'a1'], digit, undefined],
  [
    "a new password of eight letters is accepted if the client's rule is empty",
    ['old', 'eightxxx', 'eightxxx'],
    { password_validator: {} },
    undefined,
  ],
  [
    'a new password of eight letters is long enough if the client has removed its own rule',
    ['old', 'eightxxx', 'eightxxx'],
    removedRule,
    undefined,
  ],
  [
    'a new password of seven letters is too short, even if the client has removed its own rule',
    ['old', 'sevenxx', 'sevenxx'],
    removedRule,
    'New password must be at least 8 characters long.',
  ],
  [
    "a long password is accepted if the client's rule is invalid",
    ['old', 'long enough', 'long enough'],
    { password_validator: { regex: '(' } },
    undefined,
  ],
  [
    "a new password of five letters is too short if the client's rule is invalid",
    ['old', 'short', 'short'],
    { password_validator: { regex: '(' } },
    'New password must be at least 8 characters long.',
  ],
])('%s', (_, [oldPassword, newPassword, newPasswordRepeat], settings, message) => {
  jest.spyOn(console, 'warn').mockImplementation()
  const input = { oldPassword, newPassword: newPassword!, newPasswordRepeat: newPasswordRepeat! }
  expect(findPasswordFault(input, settings)?.message).toBe(message)
})

test.each([
  ['customers can change their password if the client allows that', { has_password: true }, true, 'change'],
  [
    "customers can't change their password if the client doesn't allow that",
    { has_password: true, allow_set_password: true },
    false,
    undefined,
  ],
  [
    "customers without a password can set one, even if the client doesn't allow changes",
    { allow_set_password: true },
    false,
    'set',
  ],
  ["customers without a password can't set one if the server doesn't allow that", {}, true, undefined],
  [
    "customers who haven't registered can't set a password if they couldn't sign in with it",
    { allow_set_password: true, is_device_user: true },
    true,
    undefined,
  ],
])('%s', (_, user, isEnabled, task) => expect(passwordTaskOf(user, isEnabled)).toBe(task))
