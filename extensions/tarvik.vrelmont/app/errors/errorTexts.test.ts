import { requestFailure } from '@app/resources'
import { I18n } from 'brivola.i18n/app/I18n'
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
  [refused({ detail: 'Too many tries.' }, 429), 'Too many tries.'],
  [{ code: 'WRONG' }, 'That is wrong'],
  [refused({}, 404), 'Not there'],
  [refused({ data: { code: 'WRONG', email: ['Taken'] } }), 'That is wrong'],
  [refused({ code: 404, data: { email: ['Taken'] } }), ' Taken'],
  [refused({ data: { email: ['Taken'], address: [{ city: ['Unknown'] }], code: 'OTHER' } }), ' Taken Unknown'],
  [refused({ data: 'Try later' }), 'Try later'],
  [refused({ data: { email: ['Taken'], tries: 7 } }), 'Something went wrong'],
  [refused({ data: { email: ['Taken', null] } }), 'Something went wrong'],
  [undefined, 'Something went wrong'],
])('%j is explained as "%s"', (error, message) => {
  expect(getErrorMessage(error, table)).toBe(message)
})

test('whoever has no connection reads so', () => {
  jest.spyOn(I18n, 't').mockImplementation(String)
  expect(getErrorMessage(requestFailure('timeout'), table)).toContain('networkErrorMessage')
  expect(getErrorTitle(requestFailure('network'), table)).toContain('networkErrorTitle')
  jest.restoreAllMocks()
})

test('a title comes from the table alone', () => {
  expect(getErrorTitle(new Error('No network'), table)).toBe('Something went wrong')
  expect(getErrorTitle(refused({ data: { code: 'WRONG' } }), table)).toBe('That is wrong')
})

test('the server’s code wins over the status', () => {
  expect(getStatusCode(refused({ data: { code: 'REQUEST_EMAIL_OTP' } }, 403))).toBe('REQUEST_EMAIL_OTP')
  expect(getStatusCode({ status: 0 })).toBe('')
})
