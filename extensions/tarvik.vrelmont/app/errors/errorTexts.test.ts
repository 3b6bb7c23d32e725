import { requestFailure } from '@app/resources'
import { brivola } from 'brivola.application/app/texts'
import { I18n } from 'brivola.i18n/app/I18n'
import { getTranslationsFromExtensions } from 'brivola.i18n/app/start/mergeTranslations'
import { getErrorMessage, getErrorTitle, getStatusCode } from './errorTexts'

const table = { UNEXPECTED_ERROR: 'Something went wrong', WRONG: 'That is wrong', 404: 'Not there', constructor: 'x' }
const refused = (response: object, status = 400) => requestFailure('refused', status, response)

test.each([
  ['WRONG', 'That is wrong'],
  ['OTHER', 'Something went wrong'],
  ['toString', 'Something went wrong'],
  [404, 'Something went wrong'],
  [new TypeError('Cannot read properties of null'), 'Something went wrong'],
  [{ message: 'Closed today' }, 'Closed today'],
  [{ code: 'WRONG', message: null }, 'That is wrong'],
  [{ message: 'IntegrityError at /users/', ...refused({}, 500) }, 'Something went wrong'],
  [refused({ detail: 'IntegrityError at /users/', data: { detail: 'IntegrityError at /users/' } }, 500), 'Something went wrong'],
  [refused({ data: { detail: 'Invalid token.' } }, 401), 'Something went wrong'],
  [{ code: 'WRONG' }, 'That is wrong'],
  [refused({}, 404), 'Not there'],
  [refused({ data: { code: 'WRONG', email: ['Taken'] } }), 'That is wrong'],
  [refused({ code: 404, data: { email: ['Taken'] } }), ' Taken'],
  [refused({ data: { email: ['Taken'], address: [{ city: ['Unknown'] }], code: 'OTHER' } }), ' Taken Unknown'],
  [refused({ data: 'Try later' }), 'Try later'],
  [refused({ data: { email: ['Taken'], tries: 7 } }), 'Something went wrong'],
  [refused({ data: { email: ['Taken', null] } }), 'Something went wrong'],
  [undefined, 'Something went wrong'],
])('for the error %j, the customer sees "%s"', (error, message) => {
  expect(getErrorMessage(error, table)).toBe(message)
})

test('if the device is offline, the message says so', () => {
  jest.spyOn(I18n, 't').mockImplementation(String)
  expect(getErrorMessage(requestFailure('timeout'), table)).toContain('networkErrorMessage')
  expect(getErrorTitle(requestFailure('network'), table)).toContain('networkErrorTitle')
  jest.restoreAllMocks()
})

test.each([
  [{ detail: 'Request was throttled. Expected available in 30 seconds.' }, 'Please try again in 30 seconds.'],
  [{ data: { detail: 'Zu viele Anfragen, bitte warte 1 Sekunde.' } }, 'Please try again in a second.'],
  [{ message: 'Wait for 2000 seconds' }, 'Please try again in 34 minutes.'],
  [{ detail: 'Try again in 5 min.' }, 'Please try again in 5 minutes.'],
  [{ detail: 'Throttled' }, 'Please wait a moment, then try again.'],
  [{ code: 'WRONG' }, 'That is wrong'],
])('after too many attempts the message says how long to wait, in the app’s language: %j', (answer, message) => {
  I18n.translations = getTranslationsFromExtensions({ 'brivola.application': { brivola } })
  expect(getErrorMessage(refused(answer, 429), table)).toBe(message)
  I18n.translations = {}
})

test('an alert’s title comes only from the extension’s texts, not from the server’s message', () => {
  expect(getErrorTitle(new Error('No network'), table)).toBe('Something went wrong')
  expect(getErrorTitle(refused({ data: { code: 'WRONG' } }), table)).toBe('That is wrong')
})

test('the server’s error code takes precedence over the HTTP status', () => {
  expect(getStatusCode(refused({ data: { code: 'REQUEST_EMAIL_OTP' } }, 403))).toBe('REQUEST_EMAIL_OTP')
  expect(getStatusCode({ status: 0 })).toBe('')
})
