import { REHYDRATE } from '@app/framework'
import { preventStateRehydration } from './preventStateRehydration'

const takesEverything = preventStateRehydration((state: any = { open: false }, action: any) =>
  action.type === 'open' ? { open: true } : state,
)

test('when the stored state is restored, the slice keeps its values, in a new object', () => {
  const state = { open: true }
  const next = takesEverything(state, { type: REHYDRATE, payload: { navigation: { open: false } } })
  expect(next).toEqual(state)
  expect(next).not.toBe(state)
  expect(takesEverything({ open: false }, { type: 'open' })).toEqual({ open: true })
})

test.each([
  [undefined, 'undefined'],
  [null, 'null'],
  [[1], 'array'],
  ['text', 'string'],
])('restoring throws if the slice has the state %p', (state, type) => {
  expect(() => takesEverything(state, { type: REHYDRATE })).toThrow(
    `Preventing rehyidration of invalid state. State must be object, got ${type}`,
  )
})
