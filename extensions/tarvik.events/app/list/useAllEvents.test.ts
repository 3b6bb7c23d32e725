import { renderHook } from '@testing-library/react-native'
import { useState } from 'react'
import { useAllEvents } from './useAllEvents'

const failed = undefined

/** The numbers are the loaded events after each request. */
test.each([
  ['the map waits for all events', [20, 40, 45], 45],
  ['if the list reloads meanwhile, the map still waits for all events', [20, 20, 40, 45], 45],
  ['if a page of events fails to load, the map shows the events before it', [20, 40, failed], 40],
  ['if the server links to further pages without end, the map still appears', Array(100).fill(20), 20],
])('%s', async (_, counts, shown) => {
  const results: (number | undefined)[] = []
  await renderHook(() => {
    const [page, setPage] = useState(0)
    const count = counts[page] ?? counts[page - 1]
    const items = Array.from({ length: count ?? 0 }, (_, id) => ({ id: String(id) }))
    const isError = counts[page] === failed
    const status = { isBusy: false, isInitialized: true, isError, hasMore: isError || page < counts.length - 1 }
    results.push(useAllEvents({ items, status, refresh: async () => {}, next: async () => setPage(page + 1) })?.length)
  })
  expect([...new Set(results)]).toEqual([undefined, shown])
})
