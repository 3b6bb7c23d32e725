import { REHYDRATE } from '@app/framework'
import { type Action, isPlainObject, type Reducer } from 'redux'

/** Wraps a reducer so that it ignores the stored state. Its slice therefore has its initial values whenever the app starts. */
export function preventStateRehydration<S, A extends Action>(reducer: Reducer<S, A>): Reducer<S, A> {
  return (state, action) => {
    if (action.type !== REHYDRATE) return reducer(state, action)
    if (!isPlainObject(state)) {
      throw new Error(`Preventing rehyidration of invalid state. State must be object, got ${nameOfType(state)}`)
    }
    return { ...reducer(state as S, action) }
  }
}

/** Like `typeof`, but distinguishes null and lists from records. */
export function nameOfType(value: unknown): string {
  if (value === null) return 'null'
  return Array.isArray(value) ? 'array' : typeof value
}
