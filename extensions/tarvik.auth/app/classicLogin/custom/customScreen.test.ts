import { requestFailure } from '@app/resources'
import { failureCode, filledFields, findScreen, isIncomplete, mergeFields } from './customScreen'

const named = (name: string) => ({ containerStyle: { name } })
const wayIn = { components: [{ type: 'button', action: 'login' }] }
const screens = { card: named('card'), phone: { ...named('phone'), ...wayIn } }
const settings = { auth: { custom_authentication_screens: screens, custom_authentication_screen: named('first') }, config: {} }

test.each([
  ['the screen that the route names', 'card', 'phone', 'card'],
  ['the chosen screen if the route names none', undefined, 'phone', 'phone'],
  ['the chosen screen if the one of the route no longer exists', 'old', 'phone', 'phone'],
  ['the first screen if the chosen one has no way to sign in', undefined, 'card', 'first'],
  ['the first screen if there is no other', 'constructor', null, 'first'],
])('shows %s', (_, route, chosen, expected) => expect(findScreen(settings, route, chosen)).toMatchObject(named(expected)))

test('returns an empty screen if the client has configured none', () => {
  expect(findScreen({ config: {} }, 'card', 'phone')).toEqual({})
})

const field = (value: string, type = 'input', record = 'login') => ({ type, value, 'state-key': record })

test('fields on the screen start empty, fields from earlier screens are kept, and only the record "login" is used', () => {
  const screen = {
    components: [
      field('number'),
      field('birthday', 'date-picker'),
      field('note', 'input', 'isAuthenticating'),
      field('x', 'text'),
    ],
  }
  const carried = { number: '1', firebase_token: 'token' }
  expect(mergeFields(screen, carried, {})).toEqual({ number: '', birthday: '', firebase_token: 'token' })
  const typed = { login: { number: '2' }, isAuthenticating: { note: 'yes' } }
  const fields = mergeFields(screen, carried, typed)
  expect(fields).toEqual({ number: '2', birthday: '', firebase_token: 'token' })
  expect(isIncomplete(fields)).toBe(true)
  expect(isIncomplete({})).toBe(false)
  expect(filledFields(fields, ['number'])).toEqual({ firebase_token: 'token' })
})

test.each([
  [{ code: 'CARD_BLOCKED', data: { code: 'OTHER' } }, 'CARD_BLOCKED'],
  [{ data: { code: 'OTHER' } }, 'OTHER'],
  [{ data: { detail: 'Request failed with status code 404' } }, 'USER_DOES_NOT_EXIST'],
  [{ data: { detail: ['no text'] } }, ''],
  [undefined, ''],
])('the response %j has the error code "%s"', (response, code) =>
  expect(failureCode(requestFailure('refused', 400, response))).toBe(code),
)
