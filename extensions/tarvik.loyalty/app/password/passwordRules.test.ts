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
/** The app reads `null` in the client's settings as undefined. */
const nothing = { password_validator: { regex: undefined, alert: undefined } }

test.each<[string, string[], object, string | undefined]>([
  ['without the old password', ['', 'long enough', 'long enough'], {}, 'Please fill out all fields.'],
  ['of seven letters', ['old', 'sevenxx', 'sevenxx'], {}, 'New password must be at least 8 characters long.'],
  ['of eight letters', ['old', 'eightxxx', 'eightxxx'], {}, undefined],
  ['that is repeated with another capital letter', ['old', 'eightxxx', 'Eightxxx'], {}, 'The new passwords do not match'],
  ["that breaks the client's rule", ['old', 'no digit here', 'no digit here'], digit, 'One digit, please'],
  [
    'that breaks a rule for which the client has no message',
    ['old', 'no digit here', 'no digit here'],
    { password_validator: { regex: '\\d', alert: { title: null, message: null } } },
    auth.errorMessages.simplePassword,
  ],
  ["that is short but meets the client's rule", ['old', 'a1', 'a1'], digit, undefined],
  ['if the client’s rule is empty', ['old', 'eightxxx', 'eightxxx'], { password_validator: {} }, undefined],
  ['if the client’s rule is null', ['old', 'eightxxx', 'eightxxx'], nothing, undefined],
  [
    'of seven letters if the client’s rule is null',
    ['old', 'sevenxx', 'sevenxx'],
    nothing,
    'New password must be at least 8 characters long.',
  ],
  ['if the client’s rule is invalid', ['old', 'long enough', 'long enough'], { password_validator: { regex: '(' } }, undefined],
  [
    'of five letters if the client’s rule is invalid',
    ['old', 'short', 'short'],
    { password_validator: { regex: '(' } },
    'New password must be at least 8 characters long.',
  ],
])(
  'the password form correctly accepts or rejects a new password %s',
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
])(
  'for the customer %j, with password changes allowed: %s, the password form offers to %s the password',
  (user, isEnabled, task) => expect(passwordTaskOf(user, isEnabled)).toBe(task),
)
