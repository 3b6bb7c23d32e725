import { REHYDRATE } from '@app/framework'
import { preventStateRehydration } from './preventStateRehydration'

const takesEverything = preventStateRehydration((state: any = { open: false }, action: any) =>
  action.type === 'open' ? { open: true } : state,
)

test('preventStateRehydration keeps the current state when the stored state is loaded', () => {
  const state = { open: true }
  const next = takesEverything(state, { type: REHYDRATE, payload: { navigation: { open: false } } })
  expect(next).toEqual(state)
  expect(next).not.toBe(state)
  expect(takesEverything({ open: false }, { type: 'open' })).toEqual({ open: true })
})

test.each([
  ['undefined', undefined, 'undefined'],
  ['null', null, 'null'],
  ['a list', [1], 'array'],
  ['a string', 'text', 'string'],
])('preventStateRehydration throws if the state is %s', (_, state, type) => {
  expect(() => takesEverything(state, { type: REHYDRATE })).toThrow(
    `Preventing rehyidration of invalid state. State must be object, got ${type}`,
  )
})
