import { dev } from '@app/device/dev'
import { invalidate } from '@app/resources'
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import { createElement, type ReactNode } from 'react'
import { Provider } from 'react-redux'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import type { FilterItem } from 'tarvik.vrelmont/app/lists/filterDefinition'
import { FILTERED_BOUNTIES_SCHEMA } from '../../names'
import { reducer } from '../../state/reducer'
import { fetchBounties, fetchFilteredBounties } from '../../state/requests'
import { registerResources } from '../../state/resources'
import { getBounties, getFilteredBountiesSource } from '../../state/selectors'
import { useRewardList } from './useRewardList'

const wrapper = ({ children }: { children: ReactNode }) => createElement(Provider, { store: getStore(), children })

test('a list with filters only loads the rewards that match them, also when it reloads', async () => {
  const fetch = serve({ '/bounties/': answerWith(200, { data: [] }) })
  const store = startStore({ 'tarvik.loyalty': { reducer } })
  registerResources()
  const filters = [{ attribute: 'bounty.category', type: 'text', default: 'Coffee' }] as FilterItem[]
  const source = { read: getFilteredBountiesSource, fetch: fetchFilteredBounties, filters }
  const { result } = renderHook(() => useRewardList('in_shop', source), { wrapper })
  // The filter panel does this when it appears.
  await act(async () => result.current.load('{"bounty.category":"Coffee"}'))
  await act(async () => void store.dispatch(invalidate(FILTERED_BOUNTIES_SCHEMA)))
  const sent = fetch.mock.calls.map(([url]) => new URL(url).searchParams.get('filter'))
  expect(sent).toEqual(['{"bounty.category":"Coffee"}', '{"bounty.category":"Coffee"}'])
})

test('customers who return to a list after 15 minutes see new rewards', async () => {
  const answer = (names: string[]) =>
    serve({ '/bounties-list/': answerWith(200, { in_shop: names.map(name => ({ id: name, name })) }) })
  startStore({ 'tarvik.loyalty': { reducer } })
  registerResources()
  answer(['Melange'])
  const source = { read: getBounties, fetch: fetchBounties, filters: [] }
  const { result } = renderHook(() => useRewardList('in_shop', source), { wrapper })
  await waitFor(() => expect(result.current.bounties).toHaveLength(1))
  answer(['Melange', 'Espresso'])
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 16 * 60_000)
  act(() => dev.appState.set('background'))
  act(() => dev.appState.set('active'))
  await waitFor(() => expect(result.current.bounties).toHaveLength(2))
  jest.restoreAllMocks()
})
