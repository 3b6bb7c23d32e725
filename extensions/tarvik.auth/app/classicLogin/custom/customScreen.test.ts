import { requestFailure } from '@app/resources'
import { failureCode, filledFields, findScreen, isIncomplete, mergeFields } from './customScreen'

const named = (name: string) => ({ containerStyle: { name } })
const loginButton = { components: [{ type: 'button', action: 'login' }] }
const screens = { card: named('card'), phone: { ...named('phone'), ...loginButton } }
const settings = { auth: { custom_authentication_screens: screens, custom_authentication_screen: named('first') }, config: {} }

test.each([
  ["the screen from the route's parameters", 'card', 'phone', 'card'],
  ['the chosen screen if the route has no screen', undefined, 'phone', 'phone'],
  ["the chosen screen if the route's screen no longer exists", 'old', 'phone', 'phone'],
  ["the first screen if customers can't sign in on the chosen one", undefined, 'card', 'first'],
  ['the first screen if there is no other', 'constructor', null, 'first'],
])('shows %s', (_, route, chosen, expected) => expect(findScreen(settings, route, chosen)).toMatchObject(named(expected)))

test('returns an empty screen if the client has configured none', () => {
  expect(findScreen({ config: {} }, 'card', 'phone')).toEqual({})
})

const field = (value: string, type = 'input', group = 'login') => ({ type, value, 'state-key': group })

test('fields of this screen start empty, and fields of earlier screens keep their values', () => {
  const screen = {
    components: [
      field('number'),
      field('birthday', 'date-picker'),
      field('note', 'input', 'isAuthenticating'),
      field('x', 'text'),
    ],
  }
  const earlier = { number: '1', firebase_token: 'token' }
  expect(mergeFields(screen, earlier, {})).toEqual({ number: '', birthday: '', firebase_token: 'token' })
  const typed = { login: { number: '2' }, isAuthenticating: { note: 'yes' } }
  const fields = mergeFields(screen, earlier, typed)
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
