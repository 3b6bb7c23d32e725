import { act, renderHook } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import { createElement, type ReactNode } from 'react'
import { Provider } from 'react-redux'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { loadTexts } from '../../test/loadTexts'
import { usePasswordForm } from './usePasswordForm'

beforeAll(loadTexts)
beforeEach(() => dev.reset())

const wrapper = ({ children }: { children: ReactNode }) => createElement(Provider, { store: getStore(), children })

jest.mock('brivola.navigation/app/decorators/focus', () => ({ useIsHere: () => () => true }))

/** Opens the form, and returns a function that fills it in and saves it. */
function openForm(onDone = jest.fn()) {
  const { result } = renderHook(() => usePasswordForm('change', onDone), { wrapper })
  return async (from: string, to: string) => {
    act(() => {
      result.current.type('oldPassword', from)
      result.current.type('newPassword', to)
      result.current.type('newPasswordRepeat', to)
    })
    await act(async () => result.current.save())
  }
}

test("customers see that their password has changed, even if the server's response is empty", async () => {
  serve({ '/change-password/': answerWith(204, '') })
  startStore()
  const onDone = jest.fn()
  await openForm(onDone)('first one', 'second one')
  expect(onDone).toHaveBeenCalled()
})

test.each([
  ['the new password is too common', { code: 'WEAK', message: 'Too common' }, 'Too common'],
  ['the old password is wrong', { success: false }, 'Old password is not correct'],
])('if a password change is rejected, customers learn that %s', async (_, answer, text) => {
  serve({ '/change-password/': answerWith(400, answer) })
  startStore()
  await openForm()('first one', 'password123')
  expect(dev.alert.shown?.message).toContain(text)
})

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
  const change = openForm()
  await change('first one', 'second one')
  expect(password).toBe('second one')
  await change('a guess', 'third one')
  await change('first one', 'third one')
  expect(password).toBe('second one')
})
