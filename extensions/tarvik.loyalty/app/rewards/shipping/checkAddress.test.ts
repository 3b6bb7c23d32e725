import type { CustomUserField } from 'brivola.application/app/customer/types'
import { checkAddress } from './checkAddress'

const home = { city: 'Wien', city_code: '1070', street: 'Neubaugasse 12' }
const fields = { attributes: { city: { editable: true } }, definitions: [{ key: 'door', editable: true }] as CustomUserField[] }

test.each([
  ['a whole address', undefined, home, { isComplete: true, canBeCompleted: true }],
  ['a misspelt field', ['city', 'zip'], home, { isComplete: true, canBeCompleted: true }],
  ['a city that the customer can tell', undefined, { ...home, city: '' }, { isComplete: false, canBeCompleted: true }],
  ['a street that nobody may change', undefined, { ...home, street: null }, { isComplete: false, canBeCompleted: false }],
  ["a field of the client's own", ['door'], home, { isComplete: false, canBeCompleted: true }],
])('a parcel to %s', (_, required, data, expected) => {
  expect(checkAddress(required, data, fields)).toEqual(expected)
})
