import { requestFailure } from '@app/resources'
import { failureCode, filledFields, findScreen, isIncomplete, mergeFields } from './customScreen'

const named = (name: string) => ({ containerStyle: { name } })
const loginButton = { components: [{ type: 'button', action: 'login' }] }
const screens = { card: named('card'), phone: { ...named('phone'), ...loginButton } }
const settings = { auth: { custom_authentication_screens: screens, custom_authentication_screen: named('first') }, config: {} }

test.each([
  ['the screen that the route names', 'card', 'phone', 'card'],
  ["the customer's chosen screen by default", undefined, 'phone', 'phone'],
  ["the customer's chosen screen if the requested screen doesn't exist", 'old', 'phone', 'phone'],
  ["its first screen if the customer's chosen screen offers no login", undefined, 'card', 'first'],
  ["its first screen if the customer hasn't chosen a screen", 'constructor', null, 'first'],
])('the custom login shows %s', (_, route, chosen, expected) =>
  expect(findScreen(settings, route, chosen)).toMatchObject(named(expected)),
)

test('the custom login is empty if the client has configured no screens', () => {
  expect(findScreen({ config: {} }, 'card', 'phone')).toEqual({})
})

const field = (value: string, type = 'input', group = 'login') => ({ type, value, 'state-key': group })

test('the next screen of the custom login opens with empty fields', () => {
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

test.each<[string, object | undefined, string]>([
  [
    'if a response contains two error codes, the outer one counts',
    { code: 'CARD_BLOCKED', data: { code: 'OTHER' } },
    'CARD_BLOCKED',
  ],
  ['an error code is found even if it is inside the data of the response', { data: { code: 'OTHER' } }, 'OTHER'],
  [
    'a 404 error from the client\'s customer database means "no such customer"',
    { data: { detail: 'Request failed with status code 404' } },
    'USER_DOES_NOT_EXIST',
  ],
  ["no error code is found if the response's `detail` is a list instead of a text", { data: { detail: ['no text'] } }, ''],
  ['no error code is found in an empty response', undefined, ''],
])('%s', (_, response, code) => expect(failureCode(requestFailure('refused', 400, response))).toBe(code))
