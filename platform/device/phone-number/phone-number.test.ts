import { parsePhoneNumber } from '@app/device/phone-number'

test.each([
  ['0660 1000000', 'AT', { valid: true, e164: '+436601000000' }],
  ['+49 1512 3456789', 'at', { valid: true, e164: '+4915123456789' }],
  ['0660 1', 'AT', { valid: false, e164: '+436601' }],
  ['mila', 'AT', null],
  ['0660 1000000', 'XX', null],
])('parses "%s" as a phone number in the country %s', (text, country, number) =>
  expect(parsePhoneNumber(text, country)).toEqual(number),
)
