import { queryClient } from '@app/resources'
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
