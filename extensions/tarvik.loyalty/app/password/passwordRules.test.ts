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
/** `null` in the settings is read as undefined. */
const nothing = { password_validator: { regex: undefined, alert: undefined } }

test.each<[string, string[], object, string | undefined]>([
  ['without the old one', ['', 'long enough', 'long enough'], {}, 'Please fill out all fields.'],
  ['of seven letters', ['old', 'sevenxx', 'sevenxx'], {}, 'New password must be at least 8 characters long.'],
  ['of eight letters', ['old', 'eightxxx', 'eightxxx'], {}, undefined],
  ['with a repeat in other letters', ['old', 'eightxxx', 'Eightxxx'], {}, 'The new passwords do not match'],
  ["against the client's rule", ['old', 'no digit here', 'no digit here'], digit, 'One digit, please'],
  [
    "against the client's rule without words of its own",
    ['old', 'no digit here', 'no digit here'],
    { password_validator: { regex: '\\d', alert: { title: null, message: null } } },
    auth.errorMessages.simplePassword,
  ],
  ["short, by the client's rule", ['old', 'a1', 'a1'], digit, undefined],
  ['with an empty rule', ['old', 'eightxxx', 'eightxxx'], { password_validator: {} }, undefined],
  ['with a rule of nothing', ['old', 'eightxxx', 'eightxxx'], nothing, undefined],
  ['short, with a rule of nothing', ['old', 'sevenxx', 'sevenxx'], nothing, 'New password must be at least 8 characters long.'],
  ['with a broken rule', ['old', 'long enough', 'long enough'], { password_validator: { regex: '(' } }, undefined],
  [
    'short, with a broken rule',
    ['old', 'short', 'short'],
    { password_validator: { regex: '(' } },
    'New password must be at least 8 characters long.',
  ],
])(
  'the password form refuses or accepts a password %s',
  (_, [oldPassword, newPassword, newPasswordRepeat], settings, message) => {
    jest.spyOn(console, 'warn').mockImplementation()
    const input = { oldPassword, newPassword: newPassword!, newPasswordRepeat: newPasswordRepeat! }
    expect(findPasswordFault(input, settings)?.message).toBe(message)
  },
)

test.each([
  [{ has_password: true }, true, 'change'],
  [{ has_password: true, allow_set_password: true }, false, undefined],
  [{ allow_set_password: true }, false, 'set'],
  [{}, true, undefined],
])('the customer %j, with changes allowed: %s, can %s their password', (user, isEnabled, task) =>
  expect(passwordTaskOf(user, isEnabled)).toBe(task),
)
