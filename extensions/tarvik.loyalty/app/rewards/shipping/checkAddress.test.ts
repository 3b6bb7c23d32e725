import type { CustomUserField } from 'brivola.application/app/customer/types'
import { checkAddress } from './checkAddress'

const home = { city: 'Wien', city_code: '1070', street: 'Neubaugasse 12' }
const fields = { attributes: { city: { editable: true } }, definitions: [{ key: 'door', editable: true }] as CustomUserField[] }

test.each([
  ['is complete', undefined, home, { isComplete: true, canBeCompleted: true }],
  ['is complete if a required field does not exist', ['city', 'zip'], home, { isComplete: true, canBeCompleted: true }],
  ['lacks the city, which customers can change', undefined, { ...home, city: '' }, { isComplete: false, canBeCompleted: true }],
  [
    'lacks the street, which customers can’t change',
    undefined,
    { ...home, street: null },
    { isComplete: false, canBeCompleted: false },
  ],
  ["lacks one of the client's own fields", ['door'], home, { isComplete: false, canBeCompleted: true }],
])('checkAddress recognises an address that %s', (_, required, data, expected) => {
  expect(checkAddress(required, data, fields)).toEqual(expected)
})
