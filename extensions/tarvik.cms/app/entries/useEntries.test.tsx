import { invalidateAllExcept } from '@app/resources'
import { act, renderHook } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { answerWith, neverAnswer, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { reducer, registerModels } from '../models'
import { useEntries, useModel } from './useEntries'

const Surroundings = ({ children }: { children: ReactNode }) => <Provider store={getStore()}>{children}</Provider>

test('a list that was still loading during a login is loaded again', async () => {
  const store = startStore({ 'tarvik.cms': { reducer } })
  registerModels()
  serve({ '/cms/model/': neverAnswer })
  const { result } = renderHook(() => useModel('beans'), { wrapper: Surroundings })
  const model = { type: 'tarvik.cms.models', id: '1', attributes: { definition: { title: 'Beans' } } }
  const fetch = serve({ '/cms/model/': answerWith(200, { data: model }) })
  await act(async () => store.dispatch(invalidateAllExcept([])))
  expect(result.current.definition.title).toBe('Beans')
  expect(fetch).toHaveBeenCalledTimes(1)
})

test('each time customers open a list with filters, it loads its latest entries', async () => {
  startStore({ 'tarvik.cms': { reducer } })
  registerModels()
  const fetch = serve({ '/cms/instances/': answerWith(200, { data: [] }) })
  const filterDefinition = JSON.stringify({ filters: [{ attribute: 'state', type: 'radio' }] })
  const shortcut = { id: 'orders', settings: { cmsModelKey: 'orders', filterDefinition } } as any
  for (const visit of [1, 2]) {
    const { result, unmount } = renderHook(() => useEntries(shortcut), { wrapper: Surroundings })
    await act(async () => result.current.changeFilter('{}'))
    expect(fetch).toHaveBeenCalledTimes(visit)
    unmount()
  }
})
