import { requestFailure } from '@app/resources'
import { brivola } from 'brivola.application/app/texts'
import { I18n } from 'brivola.i18n/app/I18n'
import { getTranslationsFromExtensions } from 'brivola.i18n/app/start/mergeTranslations'
import { getErrorMessage, getErrorTitle, getStatusCode, wordsFor } from './errorTexts'
import { messagesByField } from './fieldErrors'

const table = { UNEXPECTED_ERROR: 'Something went wrong', WRONG: 'That is wrong', 404: 'Not there', constructor: 'x' }
const refused = (response: object, status = 400) => requestFailure('refused', status, response)

test.each([
  ['a known error code has its own message', 'WRONG', 'That is wrong'],
  ['an unknown error code has the general message', 'OTHER', 'Something went wrong'],
  ['an error code named like a JavaScript method ("toString") has the general message', 'toString', 'Something went wrong'],
  ['a number in place of an error has the general message', 404, 'Something went wrong'],
  ["an error in the app's code has the general message", new TypeError('Cannot read properties of null'), 'Something went wrong'],
  ["an error's own message is shown", { message: 'Closed today' }, 'Closed today'],
  ['an error without a message has the message for its code', { code: 'WRONG', message: null }, 'That is wrong'],
  [
    "a failing server's own message is replaced by the general message",
    { message: 'IntegrityError at /users/', ...refused({}, 500) },
    'Something went wrong',
  ],
  [
    "the details from a failing server aren't shown",
    refused({ detail: 'IntegrityError at /users/', data: { detail: 'IntegrityError at /users/' } }, 500),
    'Something went wrong',
  ],
  [
    "a detail that is meant for developers isn't shown",
    refused({ data: { detail: 'Invalid token.' } }, 401),
    'Something went wrong',
  ],
  ['an error that only has a code has the message for this code', { code: 'WRONG' }, 'That is wrong'],
  ['a failed request has the message for its HTTP status', refused({}, 404), 'Not there'],
  [
    'the message for an error code is shown instead of messages about individual fields',
    refused({ data: { code: 'WRONG', email: ['Taken'] } }),
    'That is wrong',
  ],
  [
    'the message about a field is shown if the error code is a number',
    refused({ code: 404, data: { email: ['Taken'] } }),
    ' Taken',
  ],
  [
    'the messages about several fields are shown together',
    refused({ data: { email: ['Taken'], address: [{ city: ['Unknown'] }], code: 'OTHER' } }),
    ' Taken Unknown',
  ],
  ['a response that is a plain text is shown', refused({ data: 'Try later' }), 'Try later'],
  [
    'a response that contains texts and a number has the general message',
    refused({ data: { email: ['Taken'], tries: 7 } }),
    'Something went wrong',
  ],
  [
    'a response with an empty message about a field has the general message',
    refused({ data: { email: ['Taken', null] } }),
    'Something went wrong',
  ],
  ['a missing error has the general message', undefined, 'Something went wrong'],
])('%s', (_, error, message) => {
  expect(getErrorMessage(error, table)).toBe(message)
})

test('if the device is offline, the message says so', () => {
  jest.spyOn(I18n, 't').mockImplementation(String)
  expect(getErrorMessage(requestFailure('timeout'), table)).toContain('networkErrorMessage')
  expect(getErrorTitle(requestFailure('network'), table)).toContain('networkErrorTitle')
  jest.restoreAllMocks()
})

test.each([
  [
    'the message says how many seconds to wait',
    { detail: 'Request was throttled. Expected available in 30 seconds.' },
    'Please try again in 30 seconds.',
  ],
  [
    "the message is in the app's language, not in the server's",
    { data: { detail: 'Zu viele Anfragen, bitte warte 1 Sekunde.' } },
    'Please try again in a second.',
  ],
  ['the message gives a long time in minutes', { message: 'Wait for 2000 seconds' }, 'Please try again in 34 minutes.'],
  ['the message says how many minutes to wait', { detail: 'Try again in 5 min.' }, 'Please try again in 5 minutes.'],
  ['the message says how many hours to wait', { message: 'Erst in 24 Stunden wieder' }, 'Please try again in 24 hours.'],
  [
    "the message asks the customer to wait if the server doesn't say how long",
    { detail: 'Throttled' },
    'Please wait a moment, then try again.',
  ],
  ['the message for a known error code is shown', { code: 'WRONG' }, 'That is wrong'],
])('after too many attempts, %s', (_, answer, message) => {
  I18n.translations = getTranslationsFromExtensions({ 'brivola.application': { brivola } })
  expect(getErrorMessage(refused(answer, 429), table)).toBe(message)
  I18n.translations = {}
})

test.each<[string, unknown, string[]]>([
  ['why the server refuses a request', refused({ code: 'BLOCKED', message: 'Call us' }), ['Error', 'Call us']],
  ['why the server refuses a field', refused({ data: { day: ['We are closed'] } }), ['Error', 'We are closed']],
  ['why the server refuses a field named "message"', refused({ data: { message: ['No links'] } }), ['Error', 'No links']],
  ['why the server refuses a field named "code"', refused({ data: { code: ['Already used'] } }), ['Error', 'Already used']],
  ['a single word about a field', refused({ data: { message: ['Pflichtfeld'] } }), ['Error', 'Pflichtfeld']],
  ["the app's text instead of an error code in a list", refused({ data: { code: ['INVALID'] } }), ['Oh no', 'Not saved']],
  ["the app's text instead of a field's error code", refused({ data: { city: ['INVALID_CHOICE'] } }), ['Oh no', 'Not saved']],
  [
    'why one field is refused, even if another only has an error code',
    refused({ data: { city: 'INVALID', street: 'Too long' } }),
    ['Error', 'Too long'],
  ],
  ["the app's text instead of an error code in the message", refused({ message: 'NOT_VALID' }), ['Oh no', 'Not saved']],
  ["the app's text if the response is only a code", refused({ data: 'NOT_FOUND' }), ['Oh no', 'Not saved']],
  ["the app's text instead of a code for a message", refused({ data: { message: ['not_valid'] } }), ['Oh no', 'Not saved']],
  [
    "the app's text for an error code without a message",
    refused({ code: 'NO', email: 'mila@dorva.example' }),
    ['Oh no', 'Not saved'],
  ],
  [
    "how long to wait after too many attempts, in the app's language",
    refused({ code: 'throttled', message: 'Noch 30 Sekunden gesperrt' }, 429),
    ['Too many tries', 'Please try again in 30 seconds.'],
  ],
  ["the app's text instead of a broken server's message", refused({ message: 'IntegrityError' }, 500), ['Oh no', 'Not saved']],
  [
    "the app's text instead of a message from a service of the device",
    { code: 'invalid-phone-number', message: 'TOO_SHORT' },
    ['Oh no', 'Not saved'],
  ],
])('customers read %s', (_, error, texts) => {
  I18n.translations = getTranslationsFromExtensions({ 'brivola.application': { brivola } })
  expect(wordsFor(error, 'Oh no', 'Not saved')).toEqual(texts)
  I18n.translations = {}
})

test('if the server only has a code for a field, the field is still marked, with a text of the app', () => {
  I18n.translations = getTranslationsFromExtensions({ 'brivola.application': { brivola } })
  const marks = messagesByField({ birthday: ['REQUIRED'], address: [{ city: ['required'], street: ['Too long'] }] })
  expect(marks).toEqual({ birthday: 'Please check this.', city: 'Please check this.', street: 'Too long' })
  I18n.translations = {}
})

test("an alert's title comes from the app's texts, not from the error's message", () => {
  expect(getErrorTitle(new Error('No network'), table)).toBe('Something went wrong')
  expect(getErrorTitle(refused({ data: { code: 'WRONG' } }), table)).toBe('That is wrong')
})

test("`getStatusCode` prefers the server's error code to the HTTP status", () => {
  expect(getStatusCode(refused({ data: { code: 'REQUEST_EMAIL_OTP' } }, 403))).toBe('REQUEST_EMAIL_OTP')
  expect(getStatusCode({ status: 0 })).toBe('')
})
