import { isEmailAddress, isPhoneNumber, type TextKind, textKinds } from './typed'

const NO_BREAK = '\u00a0'
/** Invisible characters that set the writing direction. Phone numbers copied from a contact are surrounded by them. */
const [DIRECTION, ITS_END] = ['\u202a', '\u202c']

/** For each kind of field: texts that customers type, and the cleaned texts that the form receives. */
const entries: Record<TextKind, [typed: string, counts: string][]> = {
  text: [
    ['Ida ', 'Ida'],
    [' to go, please', 'to go, please'],
    ['👩‍🍳 ', '👩‍🍳'],
  ],
  longText: [['First line\n  second line\n', 'First line\n  second line']],
  search: [['café ', 'café']],
  firstName: [['Anna Maria ', 'Anna Maria']],
  lastName: [['van der Berg ', 'van der Berg']],
  userName: [['mila.kaffee ', 'mila.kaffee']],
  street: [['Hauptstraße 7/12 ', 'Hauptstraße 7/12']],
  postcode: [
    ['1010 ', '1010'],
    ['1017 AB', '1017 AB'],
  ],
  city: [['St. Pölten ', 'St. Pölten']],
  state: [['Wien ', 'Wien']],
  email: [
    ['mila@dorva.example ', 'mila@dorva.example'],
    [`${NO_BREAK}Max.Mustermann@Gmail.com\u200b`, 'Max.Mustermann@Gmail.com'],
    ['Mila mila@dorva.example', 'Mila mila@dorva.example'],
  ],
  phone: [
    ['+43 (0) 660/123 45 67', '+436601234567'],
    ['0049 (0) 151/2345 2221', '+4915123452221'],
    ['(+49) 151 23452221', '+4915123452221'],
    [`${DIRECTION}+49${NO_BREAK}151${NO_BREAK}23452221${ITS_END}`, '+4915123452221'],
    ['0660 123 45 67', '06601234567'],
    ['(0660) 123–45-67', '06601234567'],
    ['0660.1234567', '06601234567'],
    ['٠٦٦٠ ۱۲۳۴۵۶۷', '06601234567'],
    ['0660 12345G7', '066012345G7'],
  ],
  identifier: [
    ['0660 123 45 67', '06601234567'],
    ['0043 660 1234567', '+436601234567'],
    ['Mila@dorva.example ', 'Mila@dorva.example'],
    ['1010.wien@dorva.example', '1010.wien@dorva.example'],
    ['a (b', 'a (b'],
  ],
  password: [[' kaffee mit milch ', ' kaffee mit milch ']],
  currentPassword: [['kaffee mit milch ', 'kaffee mit milch ']],
  newPassword: [[' kaffee', ' kaffee']],
  oneTimeCode: [
    ['123 456', '123456'],
    ['123-456 ', '123456'],
    ['١٢٣٤٥٦', '123456'],
  ],
  coupon: [[' STERN5 ', 'STERN5']],
  inviteCode: [['abc 123 ', 'ABC123']],
  compact: [['kaffee mit milch ', 'kaffeemitmilch']],
  cardNumber: [['7700 9999 ', '77009999']],
  number: [
    ['1 000', '1000'],
    ['3,5 ', '3,5'],
  ],
  count: [['١٢ ', '12']],
}

test.each(Object.entries(entries).flatMap(([kind, texts]) => texts.map(([typed, counts]) => ({ kind, typed, counts }))))(
  'a $kind field turns "$typed" into "$counts"',
  ({ kind, typed, counts }) => expect(textKinds[kind as TextKind].clean(typed)).toBe(counts),
)

test.each([
  ['Max.Mustermann@Gmail.com', true],
  ['mila+kaffee@mail.dorva.example ', true],
  ['müller@käse.example', true],
  ['"a(b"@[127.0.0.1]', true],
  ['mila@dorva', false],
  ['mila.dorva.example', false],
  ['Mila mila@dorva.example', false],
  ['mila@dorva.example, ida@dorva.example', false],
  ['<mila@dorva.example>', false],
  ['mila@dorva.example.', false],
  ['', false],
  [undefined, false],
])('isEmailAddress(%s) is %s', (text, expected) => expect(isEmailAddress(text)).toBe(expected))

test.each([
  ['+49 151 23452221', true],
  ['0660 123 45 67', true],
  ['12345', false],
  ['0660 12345G7', false],
  ['+43 660 1234567 / 0660 7654321', false],
  ['mila@dorva.example', false],
  ['', false],
  [null, false],
])('isPhoneNumber(%s) is %s', (text, expected) => expect(isPhoneNumber(text)).toBe(expected))
