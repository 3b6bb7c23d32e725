import { REHYDRATE } from '@app/framework'
import { isBusy, isError, isInitialized } from '@app/resources'
import * as resolveLocale from 'brivola.i18n/app/locale/resolveLocale'
import { forceStateRehydration } from './reducerParts'

const status = { busy: false, initialized: true, valid: true, error: false, changedAt: 1, expiresAt: null }
const own = { own: true }

function takeBack(stored: unknown, path = 'cards', others = {}) {
  const reducer = forceStateRehydration(path, (state: object = own) => state)
  return reducer(own, { type: REHYDRATE, payload: { [path]: stored, ...others } })
}

beforeEach(() => void jest.spyOn(resolveLocale, 'getAppLocaleSync').mockReturnValue('de'))

test.each<[string, unknown, boolean]>([
  ['a stored record', { a: { $load: status } }, true],
  ['a number in place of a record', 7, false],
  ['a list in place of a record', [{ a: 1 }], false],
])('after a restart, %s is restored: %s', (_, stored, isTaken) => {
  expect(takeBack(stored)).toEqual(isTaken ? stored : own)
})

test('stored data is restored even if refreshing it from the server had failed before the restart', () => {
  const stored = {
    cards: { ids: [1], $load: { ...status, valid: false, error: true } },
    waiting: { ids: [2], $load: { ...status, busy: 7 } },
    neverFound: { $load: { ...status, valid: false, error: true, changedAt: null } },
  }
  const taken: any = takeBack(stored)
  expect(taken).toMatchObject({ cards: { ids: [1] }, waiting: { ids: [2] } })
  for (const part of Object.values(taken)) expect([isBusy(part), isError(part)]).toEqual([false, false])
  expect([isInitialized(taken.cards), isInitialized(taken.neverFound)]).toEqual([true, false])
})

test('an unreadable part is dropped, and the others are restored', () => {
  const damaged = {
    load: { ids: [1], $load: 'text' },
    time: { $load: { ...status, changedAt: 'soon' } },
    ids: { ids: 7, $load: status },
  }
  expect(takeBack({ cards: { ids: [1], $load: status }, ...damaged })).toEqual({ cards: { ids: [1], $load: status } })
  expect(takeBack({ points: 350, $load: 'text' })).toEqual(own)
})

test('places and pages are only restored if the language is still the same', () => {
  expect(takeBack(undefined)).toEqual(own)
  const stored = { shops: 1 }
  for (const slice of ['tarvik.locations', 'tarvik.page']) {
    expect(takeBack(stored, slice, { 'brivola.i18n': { selectedLocale: 'de' } })).toEqual(stored)
    expect(takeBack(stored, slice, { 'brivola.i18n': { selectedLocale: 'en' } })).toEqual(own)
  }
})

test('a slice that isn’t a record throws an error', () => {
  const reducer = forceStateRehydration(['a', 'b'], (state: any = []) => state)
  expect(() => reducer([], { type: REHYDRATE, payload: {} })).toThrow('State must be object, got array for a.b')
})
