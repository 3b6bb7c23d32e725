import { act, renderHook } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import { createElement, type ReactNode } from 'react'
import { Provider } from 'react-redux'
import { answerWith } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { loadTexts } from '../../test/loadTexts'
import { usePasswordForm } from './usePasswordForm'

beforeAll(loadTexts)

jest.mock('brivola.navigation/app/decorators/focus', () => ({ useIsHere: () => () => true }))

test('after an unanswered password change, a wrong current password is still rejected', async () => {
  let password = 'first one'
  let isLost = true
  globalThis.fetch = jest.fn(async (_, { body }: { body: string }) => {
    const { password_old, password_new } = JSON.parse(body)
    const success = password_old === password
    if (success) password = password_new
    if (!isLost) return answerWith(200, { success })()
    isLost = false
    throw new Error('No network')
  }) as unknown as typeof globalThis.fetch
  startStore()
  const wrapper = ({ children }: { children: ReactNode }) => createElement(Provider, { store: getStore(), children })
  const { result } = renderHook(() => usePasswordForm('change', jest.fn()), { wrapper })
  const change = async (from: string, to: string) => {
    act(() => {
      result.current.type('oldPassword', from)
      result.current.type('newPassword', to)
      result.current.type('newPasswordRepeat', to)
    })
    await act(async () => result.current.save())
  }
  await change('first one', 'second one')
  expect(password).toBe('second one')
  await change('a guess', 'third one')
  await change('first one', 'third one')
  expect(password).toBe('second one')
})
