import { kindOf, readFailure, requestFailure } from './failure'

const refused = (response: unknown) => requestFailure('refused', 400, response)
const withCode = (code: string) => Object.assign(new Error('+43 660 1234567'), { code, stack: '' })
const withStack = (...lines: string[]) =>
  Object.assign(new TypeError(), { stack: ['TypeError: mila is no function', ...lines].join('\n    ') })

test.each<[string, unknown, string]>([
  [
    'the log names the status and the error code of a refused request',
    refused({ code: 'ALREADY_REDEEMED', email: 'mila@dorva.example' }),
    'refused 400 ALREADY_REDEEMED',
  ],
  ['the log leaves out an error code that is a sentence', refused({ code: 'The code 123456 is wrong' }), 'refused 400'],
  ["the log leaves out the text of the server's response", refused('mila@dorva.example is taken'), 'refused 400'],
  ['the log says that a request has timed out', requestFailure('timeout'), 'timeout'],
  ["the log leaves out an error's message, but names its code", withCode('invalid-phone-number'), 'Error invalid-phone-number'],
  ['the log leaves out an error code that could be a customer number', withCode('4711'), 'Error'],
  ['the log names the type of an unexpected error', withStack(), 'TypeError'],
  [
    "the log names an error's place in the code on Android",
    withStack('at c (address at index.android.bundle:1:53422)', 'at d (address at index.android.bundle:1:7)'),
    'TypeError index.android.bundle:1:53422',
  ],
  [
    "the log names an error's place in the code on iPhones",
    withStack('at map (native)', 'at c (address at /var/containers/Bundle/Application/3F/Dorva.app/main.jsbundle:1:53422)'),
    'TypeError main.jsbundle:1:53422',
  ],
  [
    "the log names an error's place in the code in browsers",
    withStack('at c (https://app.dorva.example/_expo/static/js/web/entry-3f25.js:12:345)'),
    'TypeError entry-3f25.js:12:345',
  ],
  ['the log leaves out a string that was thrown as an error', 'mila', 'string'],
  ['the log leaves out an object that was thrown as an error', { email: 'mila@dorva.example' }, 'object'],
  ['the log says if an error is undefined', undefined, 'undefined'],
])('%s', (_, error, kind) => expect(kindOf(error)).toBe(kind))

test.each([
  ['outside "data"', { code: 'NO', data: { email: ['Taken'] } }, { email: ['Taken'] }],
  ['inside "data"', { data: { code: 'NO', email: ['Taken'] } }, { code: 'NO', email: ['Taken'] }],
  ['in a response without "data"', { code: 'NO', email: ['Taken'] }, { code: 'NO', email: ['Taken'] }],
])('the app finds the error code of a failed request %s', (_, response, data) => {
  expect(readFailure(refused(response))).toMatchObject({ reason: 'refused', status: 400, code: 'NO', data })
})
