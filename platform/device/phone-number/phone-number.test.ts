import { parsePhoneNumber } from '@app/device/phone-number'

test.each([
  [
    'a phone number without a country code gets that of the given country',
    '0660 1000000',
    'AT',
    { valid: true, e164: '+436601000000' },
  ],
  ['a phone number keeps its own country code', '+49 1512 3456789', 'at', { valid: true, e164: '+4915123456789' }],
  ['a phone number with too few digits is invalid', '0660 1', 'AT', { valid: false, e164: '+436601' }],
  ["a word isn't a phone number", 'mila', 'AT', null],
  ["a phone number without a country code can't be read if the country is unknown", '0660 1000000', 'XX', null],
])('%s', (_, text, country, number) => expect(parsePhoneNumber(text, country)).toEqual(number))
