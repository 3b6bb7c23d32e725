import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { act, renderHook } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { useBusy } from 'tarvik.vrelmont/app/requests/oneAtATime'
import { loadTexts } from '../../../test/loadTexts'
import type { Bounty } from '../../records'
import { registerResources } from '../../requests/registerResources'
import { reducer } from '../../state/reducer'
import { useActivation } from './useActivation'
import { useRedemption } from './useRedemption'

const reward: Bounty = { id: 5, name: 'Melange', needed_points: 100, consume_points: true }
const nothing = () => undefined

const queries = new QueryClient()
const Wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queries}>
    <Provider store={getStore() as any}>{children}</Provider>
  </QueryClientProvider>
)

const uses = {
  redeem: () => useRedemption({ busy: useBusy('reward:5'), isImmediate: true, onAnswer: nothing, onFinish: nothing }),
  activate: () => useActivation({ busy: useBusy('reward:5'), onCodes: nothing, onFinish: nothing }),
}

beforeAll(loadTexts)
beforeEach(() => {
  jest.useFakeTimers()
  jest.spyOn(console, 'log').mockImplementation()
})

const wait = (ms: number) => act(async () => void (await jest.advanceTimersByTimeAsync(ms)))

test.each([
  ['redeem', 'Confirm', answerWith(200, { success: true }), 'Congratulations'],
  ['activate', 'Activate', answerWith(200, { success: true, bounties: { in_shop: [] } }), 'CONGRATULATIONS'],
  ['redeem', 'Confirm', answerWith(502, '<html>'), 'Error'],
  ['activate', 'Activate', answerWith(401, { code: 'X' }), 'Fehler'],
] as const)('a double tap and a second visit %s once, and the balance is asked for (%s)', async (use, yes, answer, title) => {
  const fetch = serve({
    [`/bounties/${use}/`]: async () => {
      await new Promise(resolve => setTimeout(resolve, 5000))
      return answer()
    },
  })
  const sent = (part: string) => fetch.mock.calls.filter(([url]) => url.includes(part)).length
  startStore({ 'tarvik.loyalty': { reducer } })
  registerResources()
  const open = () => renderHook(uses[use], { wrapper: Wrapper }).result

  const first = open()
  await act(async () => {
    first.current(reward)
    first.current(reward)
  })
  await act(async () => dev.alert.press(yes))
  expect(dev.alert.shown).toBeNull()
  const second = open()
  await act(async () => second.current(reward))
  await act(async () => dev.alert.press(yes))
  expect(sent(`/bounties/${use}/`)).toBe(1)

  await wait(8000)
  expect(dev.alert.shown?.title).toBe(title)
  await act(async () => dev.alert.press(dev.alert.shown!.buttons[0]!.text))
  expect(sent('/customer-relationships/client/')).toBe(1)
})
