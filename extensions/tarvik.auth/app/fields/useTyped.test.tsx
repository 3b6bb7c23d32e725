/*
 * Checks that typed text outlives its form and stays with the customer who typed it. The drafts
 * are in a map outside the component, so unmounting the hook doesn't clear them.
 */
import { act, renderHook } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { startStore } from '../../test/startStore'
import { hasTypedText, useTyped } from './useTyped'

const open = () =>
  renderHook(() => useTyped<{ subject: string; text: string }>('form 7'), {
    wrapper: ({ children }: { children: ReactNode }) => <Provider store={getStore()}>{children}</Provider>,
  })

test('a reopened form still contains what the customer typed', () => {
  startStore()
  const first = open()
  act(() => first.result.current.type({ subject: 'Milk', text: 'More!' }))
  const { typed: sent, forget } = first.result.current
  first.unmount()
  const again = open()
  act(() => again.result.current.type({ text: 'Less!' }))
  expect(again.result.current.typed).toEqual({ subject: 'Milk', text: 'Less!' })
  // Only values that still equal the sent ones go: "Milk" is unchanged and is removed, while
  // "Less!" differs from the sent "More!" and stays.
  act(() => forget(sent))
  expect(again.result.current.typed).toEqual({ text: 'Less!' })
})

test('a half-filled form is emptied when the customer signs in', () => {
  const store = startStore()
  const { result } = open()
  act(() => result.current.type({ subject: 'Milk' }))
  // Taken before the sign-in, so it stays bound to the visitor's draft. Calling it later leaves
  // the customer's "Tea" alone.
  const { forget } = result.current
  act(() => store.signIn({ first_name: 'Mila' }))
  expect([result.current.typed, hasTypedText(store.getState())]).toEqual([{}, false])
  act(() => result.current.type({ subject: 'Tea' }))
  expect(hasTypedText(store.getState())).toBe(true)
  act(() => forget())
  expect(result.current.typed).toEqual({ subject: 'Tea' })
})
