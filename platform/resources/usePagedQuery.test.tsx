import { dev } from '@app/device/dev'
import { announceChange, queryClient, reloadOnChange } from '@app/resources'
import { QueryClientProvider } from '@tanstack/react-query'
import { act, renderHook, waitFor } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { usePagedQuery } from './usePagedQuery'

const Surroundings = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
)

test.each(['id', 'uuid'])(
  "items with the same %s appear once if the server's list grows while the customer scrolls",
  async key => {
    const history = ['coffee', 'cake', 'tea', 'lunch']
    const fetchPage = async (start = '0') => ({
      results: [...history.slice(Number(start), Number(start) + 2).map(value => ({ [key]: value })), { title: 'Without an id' }],
      next: start === '0' ? '2' : undefined,
    })
    const list = () => usePagedQuery<Record<string, string>>({ queryKey: ['history', key], fetchPage })
    const { result } = renderHook(list, { wrapper: Surroundings })
    await waitFor(() => expect(result.current.status.hasMore).toBe(true))
    history.unshift('breakfast')
    await act(() => result.current.next())
    await waitFor(() =>
      expect(result.current.items.map(item => item[key])).toEqual(['coffee', 'cake', undefined, 'tea', undefined]),
    )
    queryClient.clear()
  },
)

test('if customers choose another country before a list has loaded, they see the list of the new country', async () => {
  const answers: ((page: object) => void)[] = []
  const fetchPage = () => new Promise<object>(resolve => answers.push(resolve))
  const { result } = renderHook(() => usePagedQuery({ queryKey: ['cafés'], fetchPage }), { wrapper: Surroundings })
  const stop = reloadOnChange('language', 'cafés')
  const dispatch: any = () => undefined
  await act(async () => announceChange('language')(dispatch, () => ({}) as any))
  await act(async () => {
    for (const [request, id] of ['Vienna', 'Berlin'].entries()) answers[request]?.({ results: [{ id }] })
  })
  await waitFor(() => expect(result.current.items).toEqual([{ id: 'Berlin' }]))
  stop()
  queryClient.clear()
})

test('if the next page of a list fails to load, the other pages stay when the customer returns to the app', async () => {
  const loaded = jest.fn()
  const fetchPage = async (page = '1') => {
    if (page === '3') throw new Error('No connection')
    loaded(page)
    return { results: [{ id: page }], next: String(Number(page) + 1) }
  }
  const { result } = renderHook(() => usePagedQuery({ queryKey: ['posts'], fetchPage }), { wrapper: Surroundings })
  await waitFor(() => expect(result.current.status.hasMore).toBe(true))
  for (const _ of ['page 2', 'page 3']) await act(() => result.current.next())
  await waitFor(() => expect(result.current.status.isError).toBe(true))
  await act(async () => {
    dev.appState.set('background')
    dev.appState.set('active')
  })
  await waitFor(() => expect(result.current.status.isError).toBe(false))
  expect(loaded.mock.calls.flat()).toEqual(['1', '2', '1', '2'])
  expect(result.current.items).toEqual([{ id: '1' }, { id: '2' }])
  queryClient.clear()
})

test.each([
  ['removes an item that was deleted, and keeps older ones', 'id', ['lunch', 'cake', 'coffee']],
  ['removes an item that was deleted, and keeps older ones', 'uuid', ['lunch', 'cake', 'coffee']],
  ["shows no item twice if the server's items have no id", 'title', ['lunch', 'cake']],
])('refreshing the first page %s (%s)', async (_, key, expected) => {
  const history = ['lunch', 'tea', 'cake', 'coffee']
  const fetchPage = async (start = '0') => ({
    results: history.slice(Number(start), Number(start) + 2).map(value => ({ [key]: value })),
    next: start === '0' ? '2' : undefined,
  })
  const list = () => usePagedQuery<Record<string, string>>({ queryKey: ['newest', key], fetchPage, isNewestFirst: true })
  const { result } = renderHook(list, { wrapper: Surroundings })
  await waitFor(() => expect(result.current.status.hasMore).toBe(true))
  await act(() => result.current.next())
  history.splice(1, 1)
  await act(async () => result.current.refresh())
  await waitFor(() => expect(result.current.items.map(item => item[key])).toEqual(expected))
  queryClient.clear()
})
