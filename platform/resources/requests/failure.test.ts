import { kindOf, readFailure, requestFailure } from './failure'

const refused = (response: unknown) => requestFailure('refused', 400, response)
const withCode = (code: string) => Object.assign(new Error('+43 660 1234567'), { code })

test.each([
  [refused({ code: 'ALREADY_REDEEMED', email: 'mila@dorva.example' }), 'refused 400 ALREADY_REDEEMED'],
  [refused({ code: 'The code 123456 is wrong' }), 'refused 400'],
  [refused('mila@dorva.example is taken'), 'refused 400'],
  [requestFailure('timeout'), 'timeout'],
  [withCode('invalid-phone-number'), 'Error invalid-phone-number'],
  [withCode('4711'), 'Error'],
  [new TypeError('mila is no function'), 'TypeError'],
  ['mila', 'string'],
  [{ email: 'mila@dorva.example' }, 'object'],
  [undefined, 'undefined'],
])('the error %j is logged as "%s"', (error, kind) => expect(kindOf(error)).toBe(kind))

test.each([
  ['beside the data', { code: 'NO', data: { email: ['Taken'] } }, { email: ['Taken'] }],
  ['among the data', { data: { code: 'NO', email: ['Taken'] } }, { code: 'NO', email: ['Taken'] }],
  ['in a plain answer', { code: 'NO', email: ['Taken'] }, { code: 'NO', email: ['Taken'] }],
])("finds the server's error code if it is %s", (_, response, data) => {
  expect(readFailure(refused(response))).toMatchObject({ reason: 'refused', status: 400, code: 'NO', data })
})
