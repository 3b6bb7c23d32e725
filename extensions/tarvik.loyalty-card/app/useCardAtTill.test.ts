import { loaded, reloadOnChange } from '@app/resources'
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { CUSTOMER_RELATIONSHIP_SCHEMA } from 'brivola.application/app/customer/relationship'
import { getStore } from 'brivola.redux/app/store'
import { createElement, type ReactNode } from 'react'
import { Provider } from 'react-redux'
import { registerResources as registerCustomer } from 'tarvik.auth/app/state/resources'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { reducer } from 'tarvik.loyalty/app/state/reducer'
import { fetchBounties } from 'tarvik.loyalty/app/state/requests'
import { registerResources } from 'tarvik.loyalty/app/state/resources'
import { getBounties } from 'tarvik.loyalty/app/state/selectors'
import { useCardAtTill } from './useCardAtTill'

jest.mock('@react-navigation/native', () => ({ useIsFocused: () => true }))

const wrapper = ({ children }: { children: ReactNode }) => createElement(Provider, { store: getStore(), children })

test('customers who get a stamp, but no points, see it when they close their card', async () => {
  const answer = (stamps: number, ...others: object[]) =>
    serve({
      '/customer-relationships/client/': answerWith(200, { points: 350 }),
      '/bounties-list/': answerWith(200, {
        in_shop: [...others, { id: 109, cr_points: stamps, point_pool: { id: 2, type: 'SC' } }],
      }),
    })
  const store = startStore({ 'tarvik.loyalty': { reducer } })
  store.signIn({})
  registerCustomer()
  registerResources()
  store.dispatch(loaded(CUSTOMER_RELATIONSHIP_SCHEMA, { points: 350 }))
  answer(7)
  await act(async () => void (await store.dispatch(fetchBounties())))
  const reloadStampCard = jest.fn(() => () => undefined)
  reloadOnChange('points', reloadStampCard)
  const { rerender } = renderHook(useCardAtTill, { wrapper, initialProps: true })
  const closeCard = async () => {
    rerender(false)
    await act(async () => {})
    rerender(true)
  }
  const newReward = { id: 110, cr_points: 350 }
  answer(7, newReward)
  await closeCard()
  expect(getBounties(store.getState()).in_shop).toHaveLength(2)
  expect(reloadStampCard).not.toHaveBeenCalled()
  answer(8)
  await closeCard()
  expect(getBounties(store.getState()).in_shop?.[0]?.cr_points).toBe(8)
  expect(reloadStampCard).toHaveBeenCalledTimes(1)
  // The screen below also begins to reload the rewards, and gets them after the points.
  const points = answerWith(200, { points: 350 })
  const slow = () => new Promise(go => setTimeout(go, 20)).then(answerWith(200, { in_shop: [{ id: 109, cr_points: 9 }] }))
  const fetch = serve({ '/customer-relationships/client/': points, '/bounties-list/': slow })
  rerender(false)
  store.dispatch(fetchBounties())
  await waitFor(() => expect(reloadStampCard).toHaveBeenCalledTimes(2))
  expect(fetch.mock.calls.filter(([address]) => address.includes('/bounties-list/'))).toHaveLength(1)
})
