import { REHYDRATE } from '@app/framework'
import { isBusy, isError, isInitialized } from '@app/resources'
import * as resolveLocale from 'brivola.i18n/app/locale/resolveLocale'
import { forceStateRehydration } from './reducerParts'

const status = { busy: false, initialized: true, valid: true, error: false, changedAt: 1, expiresAt: null }
const initialState = { initial: true }

function restore(stored: unknown, path = 'cards', others = {}) {
  const reducer = forceStateRehydration(path, (state: object = initialState) => state)
  return reducer(initialState, { type: REHYDRATE, payload: { [path]: stored, ...others } })
}

beforeEach(() => void jest.spyOn(resolveLocale, 'getAppLocaleSync').mockReturnValue('de'))

test.each([
  ['stored data is restored when the app starts', 'restored', { a: { $load: status } }],
  ['stored data is dropped if it is only a number', 'dropped', 7],
  ['stored data of the wrong type (an array) is dropped', 'dropped', [{ a: 1 }]],
])('%s', (_, outcome, stored) => {
  expect(restore(stored)).toEqual(outcome === 'restored' ? stored : initialState)
})

test('stored data is restored even after a failed refresh', () => {
  const stored = {
    cards: { ids: [1], $load: { ...status, valid: false, error: true } },
    waiting: { ids: [2], $load: { ...status, busy: 7 } },
    neverFound: { $load: { ...status, valid: false, error: true, changedAt: null } },
  }
  const restored: any = restore(stored)
  expect(restored).toMatchObject({ cards: { ids: [1] }, waiting: { ids: [2] } })
  for (const part of Object.values(restored)) expect([isBusy(part), isError(part)]).toEqual([false, false])
  expect([isInitialized(restored.cards), isInitialized(restored.neverFound)]).toEqual([true, false])
})

test('if a part of the stored data is unreadable, only that part is dropped', () => {
  const damaged = {
    load: { ids: [1], $load: 'text' },
    time: { $load: { ...status, changedAt: 'soon' } },
    ids: { ids: 7, $load: status },
  }
  expect(restore({ cards: { ids: [1], $load: status }, ...damaged })).toEqual({ cards: { ids: [1], $load: status } })
  expect(restore({ points: 350, $load: 'text' })).toEqual(initialState)
})

test('places and pages are only restored if the language is still the same', () => {
  expect(restore(undefined)).toEqual(initialState)
  const stored = { shops: 1 }
  for (const slice of ['tarvik.locations', 'tarvik.page']) {
    expect(restore(stored, slice, { 'brivola.i18n': { selectedLocale: 'de' } })).toEqual(stored)
    expect(restore(stored, slice, { 'brivola.i18n': { selectedLocale: 'en' } })).toEqual(initialState)
  }
})

test("a reducer whose state isn't a record throws an error", () => {
  const reducer = forceStateRehydration(['a', 'b'], (state: any = []) => state)
  expect(() => reducer([], { type: REHYDRATE, payload: {} })).toThrow('State must be object, got array for a.b')
})
