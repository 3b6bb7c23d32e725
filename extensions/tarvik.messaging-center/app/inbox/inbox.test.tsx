import { queryClient } from '@app/resources'
import { QueryClientProvider } from '@tanstack/react-query'
import { act, render, renderHook, screen } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { REACT_QUERY_KEYS } from './inbox'
import MessageDetailScreen from './MessageDetailScreen'
import { useInbox } from './useInbox'

const Surroundings = ({ children }: { children: ReactNode }) => (
  <Provider store={getStore()}>
    <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
  </Provider>
)
const wait = (ms: number) => act(async () => void (await jest.advanceTimersByTimeAsync(ms)))

test('after a customer has deleted several messages, the inbox is reloaded only once', async () => {
  jest.useFakeTimers()
  const results = [null, { message: { title: 'Without an id' } }, ...[1, 2, 3, 4].map(id => ({ id, message: null }))]
  const fetch = serve({ '/messaging/': answerWith(200, { results }) })
  startStore().signIn({})
  const { result } = renderHook(useInbox, { wrapper: Surroundings })
  await wait(100)
  const loads = () => fetch.mock.calls.filter(([, options]) => ((options as RequestInit).method ?? 'GET') === 'GET').length
  const before = loads()
  for (const id of [1, 2, 3]) {
    void result.current.remove(id)
    await wait(1000)
  }
  expect(result.current.items.map(({ id }) => id)).toEqual([4])
  expect(loads()).toBe(before)
  await wait(5000)
  expect(loads()).toBe(before + 1)
  queryClient.clear()
})

test.each([
  ['a message', (inbox: ReturnType<typeof useInbox>) => inbox.remove(1)],
  ['two messages', (inbox: ReturnType<typeof useInbox>) => Promise.all([2, 1].map(inbox.remove))],
  ['all messages', (inbox: ReturnType<typeof useInbox>) => inbox.removeAll()],
])("if %s can't be deleted, the list stays, even if it can't be reloaded either", async (_, remove) => {
  jest.useFakeTimers()
  serve({ '/messaging/': answerWith(200, { results: [1, 2].map(id => ({ id, message: null })) }) })
  startStore().signIn({})
  const { result } = renderHook(useInbox, { wrapper: Surroundings })
  await wait(100)
  serve({ '/messaging/': answerWith(500) })
  await act(async () => void remove(result.current))
  await wait(5000)
  expect(result.current.items.map(({ id }) => id)).toEqual([1, 2])
  queryClient.clear()
})

test("a push message doesn't show another message whose entry in the inbox has the same number", async () => {
  jest.useFakeTimers()
  serve({ '/messaging/': answerWith(500) })
  startStore().signIn({})
  const entry = { id: '5', message: { message_id: '7', title: 'Fresh coffee' } }
  queryClient.setQueryData([REACT_QUERY_KEYS.messages], { pages: [{ results: [entry] }], pageParams: [] })
  const show = async (params: object) => {
    const props = { navigation: {}, route: { key: '', name: '', params } } as any
    const { unmount } = render(<MessageDetailScreen {...props} />, { wrapper: Surroundings })
    await wait(100)
    const isShown = screen.queryByText('Fresh coffee') !== null
    unmount()
    return isShown
  }
  expect([await show({ message: entry }), await show({ serverMessageId: '7' }), await show({ serverMessageId: '5' })]).toEqual([
    true,
    true,
    false,
  ])
  queryClient.clear()
})
