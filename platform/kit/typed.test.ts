import { isEmailAddress, isPhoneNumber, type TextKind, textKinds } from './typed'

const NO_BREAK = '\u00a0'
/** Invisible characters that set the writing direction. Phone numbers copied from a contact are surrounded by them. */
const [DIRECTION, ITS_END] = ['\u202a', '\u202c']

/** For each kind of field: a test title, a text that customers type, and the cleaned text that the form receives. */
const entries: Record<TextKind, [title: string, typed: string, counts: string][]> = {
  text: [
    ['a text loses the space at its end', 'Ida ', 'Ida'],
    ['a text loses the space at its start', ' to go, please', 'to go, please'],
    ['an emoji that consists of several characters stays complete', '👩‍🍳 ', '👩‍🍳'],
  ],
  longText: [['a long text keeps its line breaks and spaces', 'First line\n  second line\n', 'First line\n  second line']],
  search: [['a search text loses the space at its end', 'café ', 'café']],
  firstName: [['a first name may contain a space', 'Anna Maria ', 'Anna Maria']],
  lastName: [['a last name may contain spaces', 'van der Berg ', 'van der Berg']],
  userName: [['a username loses the space at its end', 'mila.kaffee ', 'mila.kaffee']],
  street: [['a street keeps its house number', 'Hauptstraße 7/12 ', 'Hauptstraße 7/12']],
  postcode: [
    ['a postcode loses the space at its end', '1010 ', '1010'],
    ['a postcode may contain a space and letters', '1017 AB', '1017 AB'],
  ],
  city: [['a city may contain a space and a full stop', 'St. Pölten ', 'St. Pölten']],
  state: [['a state loses the space at its end', 'Wien ', 'Wien']],
  email: [
    ['an email address loses the space at its end', 'mila@dorva.example ', 'mila@dorva.example'],
    [
      'an email address loses invisible characters, but keeps its capital letters',
      `${NO_BREAK}Max.Mustermann@Gmail.com\u200b`,
      'Max.Mustermann@Gmail.com',
    ],
    ['the space between a name and an email address stays', 'Mila mila@dorva.example', 'Mila mila@dorva.example'],
  ],
  phone: [
    ['a phone number loses the (0) after its country code', '+43 (0) 660/123 45 67', '+436601234567'],
    ['a phone number that begins with 00 gets a +', '0049 (0) 151/2345 2221', '+4915123452221'],
    ['a phone number loses brackets around its country code', '(+49) 151 23452221', '+4915123452221'],
    [
      'a phone number that was copied from a contact loses invisible characters',
      `${DIRECTION}+49${NO_BREAK}151${NO_BREAK}23452221${ITS_END}`,
      '+4915123452221',
    ],
    ['a phone number loses its spaces', '0660 123 45 67', '06601234567'],
    ['a phone number loses brackets and dashes', '(0660) 123–45-67', '06601234567'],
    ['a phone number loses dots', '0660.1234567', '06601234567'],
    ['a phone number may be typed with Arabic or Persian digits', '٠٦٦٠ ۱۲۳۴۵۶۷', '06601234567'],
    ['a phone number keeps a mistyped letter, so that the mistake is noticed', '0660 12345G7', '066012345G7'],
  ],
  identifier: [
    ['a phone number that is typed as a login name loses its spaces', '0660 123 45 67', '06601234567'],
    ['a phone number that begins with 00 gets a +, even if it is typed as a login name', '0043 660 1234567', '+436601234567'],
    ['an email address that is typed as a login name keeps its capital letters', 'Mila@dorva.example ', 'Mila@dorva.example'],
    ['an email address that begins with digits is no phone number', '1010.wien@dorva.example', '1010.wien@dorva.example'],
    ['a login name keeps its spaces and brackets', 'a (b', 'a (b'],
  ],
  password: [
    ['a password keeps all spaces', ' kaffee mit milch ', ' kaffee mit milch '],
    ['a password that was pasted with a line break loses it', 'kaffee\r\n', 'kaffee'],
  ],
  currentPassword: [['the current password keeps the space at its end', 'kaffee mit milch ', 'kaffee mit milch ']],
  newPassword: [['a new password keeps the space at its start', ' kaffee', ' kaffee']],
  oneTimeCode: [
    ['a one-time code loses its spaces', '123 456', '123456'],
    ['a one-time code loses its hyphen', '123-456 ', '123456'],
    ['a one-time code may be typed with Arabic digits', '١٢٣٤٥٦', '123456'],
  ],
  coupon: [['a coupon code loses the spaces around it', ' STERN5 ', 'STERN5']],
  inviteCode: [['an invitation code gets capital letters', 'abc 123 ', 'ABC123']],
  compact: [['a username loses all spaces if the login system allows none', 'kaffee mit milch ', 'kaffeemitmilch']],
  cardNumber: [['a card number loses its spaces', '7700 9999 ', '77009999']],
  number: [
    ['a number may be typed with a space after the thousands', '1 000', '1000'],
    ['a number keeps its comma', '3,5 ', '3,5'],
  ],
  count: [['a number of guests may be typed with Arabic digits', '١٢ ', '12']],
}

test.each(
  Object.entries(entries).flatMap(([kind, texts]) => texts.map(([title, typed, counts]) => ({ title, kind, typed, counts }))),
)('$title', ({ kind, typed, counts }) => expect(textKinds[kind as TextKind].clean(typed)).toBe(counts))

test.each([
  ['with capital letters', 'Max.Mustermann@Gmail.com'],
  ['with a plus sign', 'mila+kaffee@mail.dorva.example '],
  ['with umlauts', 'müller@käse.example'],
  ['with quotation marks and an IP address', '"a(b"@[127.0.0.1]'],
])('an email address %s is valid', (_, text) => expect(isEmailAddress(text)).toBe(true))

test.each([
  ['an email address without a full domain', 'mila@dorva'],
  ['an email address without @', 'mila.dorva.example'],
  ['the email address "Mila mila@dorva.example"', 'Mila mila@dorva.example'],
  ['a list of two email addresses', 'mila@dorva.example, ida@dorva.example'],
  ['an email address in angle brackets', '<mila@dorva.example>'],
  ['an email address with a full stop at the end', 'mila@dorva.example.'],
  ['an empty email address', ''],
  ['a missing email address', undefined],
])('%s is invalid', (_, text) => expect(isEmailAddress(text)).toBe(false))

test.each([
  ['with a country code', '+49 151 23452221'],
  ['without a country code', '0660 123 45 67'],
])('a phone number %s is valid', (_, text) => expect(isPhoneNumber(text)).toBe(true))

test.each([
  ['a phone number with only five digits', '12345'],
  ['a phone number with a letter in it', '0660 12345G7'],
  ['a list of two phone numbers', '+43 660 1234567 / 0660 7654321'],
  ['an email address in place of a phone number', 'mila@dorva.example'],
  ['an empty phone number', ''],
  ['a missing phone number', null],
])('%s is invalid', (_, text) => expect(isPhoneNumber(text)).toBe(false))
