import { invalidateAllExcept } from '@app/resources'
import { act, renderHook } from '@testing-library/react-native'
import { reducer as contentReducer, setScreenState } from 'brivola.cms/app/state'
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

test("a list without filters ignores the filter of another list that was open on the same screen's route", async () => {
  const store = startStore({ 'tarvik.cms': { reducer }, 'brivola.cms': { reducer: contentReducer } })
  registerModels()
  const fetch = serve({ '/cms/instances/': answerWith(200, { data: [] }) })
  store.dispatch(setScreenState('list', { activeFilter: '{"state":["open"]}' }))
  renderHook(() => useEntries({ id: 'requests', settings: { cmsModelKey: 'requests' } } as any, 'list'), {
    wrapper: Surroundings,
  })
  await act(async () => {})
  expect(fetch.mock.calls.map(([url]) => String(url)).join()).not.toContain('open')
  expect(fetch).toHaveBeenCalledTimes(1)
})
