import { type App, priorities, type Registry, setPriority } from '@app/framework'
import type { Middleware } from 'redux'
import { createStore } from './createStore'

const appOf = (registry: Registry) => ({ getExtensions: () => registry }) as App

test('middleware without a priority runs after redux-thunk', async () => {
  const seen: string[] = []
  const watch =
    (name: string): Middleware =>
    () =>
    next =>
    action => {
      seen.push(`${name} ${typeof action === 'function' ? 'thunk' : (action as { type: string }).type}`)
      return next(action)
    }
  const store = createStore(
    appOf({
      points: { reducer: (state = 0, action) => (action.type === 'earn' ? state + 1 : state) },
      late: { middleware: watch('default') },
      early: { middleware: [setPriority(watch('first'), priorities.FIRST)] },
    }),
  )
  const result = store.dispatch(((dispatch: any) => dispatch({ type: 'earn' })) as any)
  expect(result).toEqual({ type: 'earn' })
  expect(seen).toEqual(['first thunk', 'first earn', 'default earn'])
  expect(store.getState()).toEqual({ points: 1 })
})

test('createStore throws if no extension has a reducer', () => {
  expect(() => createStore(appOf({ fonts: {} }))).toThrow('At least one reducer must be available in order to create Redux store')
})
