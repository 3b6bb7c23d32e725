import { REHYDRATE } from '@app/framework'
import * as resolveLocale from 'brivola.i18n/app/locale/resolveLocale'
import { forceStateRehydration } from './reducerParts'

const status = { busy: false, initialized: true, valid: true, error: false, changedAt: 1, expiresAt: null }
const busy = { $load: { ...status, busy: 1 } }
const failed = { $load: { ...status, error: true } }
const own = { own: true }

function takeBack(stored: unknown, path = 'cards', ignoreBusy = false, others = {}) {
  const reducer = forceStateRehydration(path, (state: object = own) => state, ignoreBusy)
  return reducer(own, { type: REHYDRATE, payload: { [path]: stored, ...others } })
}

beforeEach(() => void jest.spyOn(resolveLocale, 'getAppLocaleSync').mockReturnValue('de'))

test.each<[string, unknown, boolean]>([
  ['a record', { a: { $load: status } }, true],
  ['a failed one', failed, false],
  ['a failed one two levels below', { a: [failed] }, false],
  ['a failed one three levels below', { a: { b: { c: failed } } }, true],
  ['one that was loading', { a: busy }, false],
  ['a damaged one', 7, false],
  ['a list in its place', [{ a: 1 }], false],
])('after a restart %s comes back: %s', (_, stored, isTaken) => {
  expect(takeBack(stored)).toEqual(isTaken ? stored : own)
})

test('settings come back although they were being loaded, and do not stay busy', () => {
  expect(takeBack({ a: 1, ...busy }, 'cards', true)).toMatchObject({ a: 1, $load: { busy: false } })
})

test('nothing stored leaves what is there, and places come back in the same language only', () => {
  expect(takeBack(undefined)).toEqual(own)
  const stored = { shops: 1 }
  expect(takeBack(stored, 'tarvik.locations', false, { 'brivola.i18n': { selectedLocale: 'de' } })).toEqual(stored)
  expect(takeBack(stored, 'tarvik.locations', false, { 'brivola.i18n': { selectedLocale: 'en' } })).toEqual(own)
})

test('a slice that is no record is a fault of its author', () => {
  const reducer = forceStateRehydration(['a', 'b'], (state: any = []) => state)
  expect(() => reducer([], { type: REHYDRATE, payload: {} })).toThrow('State must be object, got array for a.b')
})
