import { expireCollections, loaded } from '@app/resources'
import { act, renderHook } from '@testing-library/react-native'
import { CUSTOMER_RELATIONSHIP_SCHEMA } from 'brivola.application/app/customer/relationship'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { getStore } from 'brivola.redux/app/store'
import dayjs from 'dayjs'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { registerResources as registerCustomer } from 'tarvik.auth/app/state/resources'
import { answerWith, late, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { setNetInfoStatus } from 'tarvik.vrelmont/app/state/actions'
import { appDidMount, appWillMount, appWillUnmount } from '../../lifecycle'
import { reducer } from '../../state/reducer'
import { fetchBounties } from '../../state/requests'
import { useRewardLoad, useRouteReward } from './useReward'

const wait = (seconds: number) => act(async () => void (await jest.advanceTimersByTimeAsync(seconds * 1000)))
const setAppState = (state: 'active' | 'background') => act(async () => dev.appState.set(state))

beforeEach(() => {
  dev.reset()
  // On a new day, the app also reloads the rewards.
  jest.useFakeTimers({ now: new Date().setHours(12, 0, 0, 0) })
})
afterEach(() => appWillUnmount())

const wrapper = ({ children }: { children: ReactNode }) => <Provider store={getStore()}>{children}</Provider>
const inAMinute = () => dayjs().add(1, 'minute').toISOString()

/**
 * Opens the page of a reward that costs stamps. Returns a function that tells how often the rewards have been requested since
 * then.
 */
async function openPage(start?: string) {
  const reward = { id: 6, cr_points: 3, valid_from: start }
  const fetch = serve({
    '/bounties-list/': answerWith(200, { in_shop: [reward] }),
    '/customer-relationships/client/': late(answerWith(200, { points: 350 })),
  })
  startStore({ 'tarvik.loyalty': { reducer } }).signIn({ id: '7' })
  registerCustomer()
  appWillMount()
  appDidMount()
  const { dispatch } = getStore()
  dispatch(setNetInfoStatus({ isConnected: true, isInternetReachable: true, isInternetAvailable: true, appStartTimedOut: null }))
  dispatch(loaded(CUSTOMER_RELATIONSHIP_SCHEMA, { points: 350 }))
  renderHook(() => useRouteReward({ route: { params: { bountyId: 6 } } } as unknown as ScreenProps), { wrapper })
  await wait(1)
  fetch.mockClear()
  return () => fetch.mock.calls.filter(([address]) => address.includes('/bounties-list/')).length
}

test('when a reward starts while its page is open, the page reloads once', async () => {
  const countRequests = await openPage(inAMinute())
  await wait(58)
  expect(countRequests()).toBe(0)
  await wait(20)
  expect(countRequests()).toBe(1)
  await wait(3600)
  expect(countRequests()).toBe(1)
})

test("a reward that couldn't be loaded isn't called unavailable, and loads when the connection is back", async () => {
  jest.spyOn(console, 'log').mockImplementation()
  await openPage()
  serve({ '/bounties-list/': () => Promise.reject(new TypeError('Network request failed')) })
  const { dispatch } = getStore()
  await dispatch(fetchBounties()).catch(() => undefined)
  // The app does this when the connection is back. On iPhones, it may do so some seconds before the page reloads.
  dispatch(expireCollections())
  const { result } = renderHook(useRewardLoad, { wrapper })
  expect(result.current).toEqual({ isLoading: false, hasFailed: true })
  serve({ '/bounties-list/': answerWith(200, { in_shop: [] }) })
  for (const isConnected of [false, true]) await act(async () => dev.network.set({ isConnected }))
  expect(result.current).toEqual({ isLoading: false, hasFailed: false })
})

test.each([
  ['has no start', undefined],
  // Browsers run timers of more than 24 days at once.
  ['starts in a month', dayjs().add(30, 'days').toISOString()],
])("a reward's page doesn't reload by itself if the reward %s", async (_, start) => {
  const countRequests = await openPage(start)
  await wait(3600)
  expect(countRequests()).toBe(0)
})

test("in the background, a reward's page requests nothing. When the customer returns, it reloads once", async () => {
  const countRequests = await openPage(inAMinute())
  await setAppState('background')
  await wait(100)
  expect(countRequests()).toBe(0)
  await setAppState('active')
  await wait(100)
  expect(countRequests()).toBe(1)
})
