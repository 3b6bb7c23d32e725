import type { CustomUserField } from 'brivola.application/app/customer/types'
import { checkAddress } from './checkAddress'

const home = { city: 'Wien', city_code: '1070', street: 'Neubaugasse 12' }
const definitions = ['door', 'floor', 'lift'].map(key => ({ key, editable: true })) as CustomUserField[]
const fields = { attributes: { city: { editable: true } }, definitions }

test.each([
  ['an address with a city, a postcode and a street is complete', undefined, home, { isComplete: true, canBeCompleted: true }],
  [
    'an address is complete even if the client requires a field that does not exist',
    ['city', 'zip'],
    home,
    { isComplete: true, canBeCompleted: true },
  ],
  [
    'customers can fill in a missing city if the city is editable',
    undefined,
    { ...home, city: '' },
    { isComplete: false, canBeCompleted: true },
  ],
  [
    "customers can't fill in a missing street if the street isn't editable",
    undefined,
    { ...home, street: null },
    { isComplete: false, canBeCompleted: false },
  ],
  [
    'an address on floor 0 without a lift is complete',
    ['floor', 'lift'],
    { ...home, floor: 0, lift: false },
    { isComplete: true, canBeCompleted: true },
  ],
  [
    'customers can fill in a missing field that the client has added',
    ['door'],
    home,
    { isComplete: false, canBeCompleted: true },
  ],
])('%s', (_, required, data, expected) => {
  expect(checkAddress(required, data, fields)).toEqual(expected)
})
