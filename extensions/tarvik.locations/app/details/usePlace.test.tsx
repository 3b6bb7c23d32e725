import { dev } from '@app/device/dev'
import { queryClient } from '@app/resources'
import { QueryClientProvider } from '@tanstack/react-query'
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { createElement, type ReactNode } from 'react'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { usePlaceById } from './usePlace'

test('a café that has closed for the holidays shows that when the customer returns to the app', async () => {
  startStore()
  const hours = (isClosed: boolean) => ({ opening_hours: { temporarily_closed: isClosed } })
  const change = (isClosed: boolean) => serve({ 'id=12': answerWith(200, [{ id: 12, ...hours(isClosed) }]) })
  change(false)
  const wrapper = ({ children }: { children: ReactNode }) => createElement(QueryClientProvider, { client: queryClient }, children)
  const { result } = renderHook(() => usePlaceById(12), { wrapper })
  await waitFor(() => expect(result.current.data).toMatchObject(hours(false)))
  change(true)
  act(() => dev.appState.set('background'))
  act(() => dev.appState.set('active'))
  await waitFor(() => expect(result.current.data).toMatchObject(hours(true)))
  queryClient.clear()
})
