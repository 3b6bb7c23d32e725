import { loaded } from '@app/resources'
import { CUSTOMER_RELATIONSHIP_SCHEMA } from 'brivola.application/app/customer/relationship'
import { getStore } from 'brivola.redux/app/store'
import { userLoggedIn } from 'tarvik.auth/app/state/actions'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { reducer } from '../state/reducer'
import { fetchBounties } from '../state/requests'
import { registerResources } from '../state/resources'
import { getBounties } from '../state/selectors'
import { lockRewardsAtLogin } from './lockRewardsAtLogin'
import { canTake } from './rewardRules'

test("after visitors have signed in, they see their points, but can't redeem a reward until it has been loaded again", async () => {
  const store = startStore({ 'tarvik.loyalty': { reducer, middleware: [lockRewardsAtLogin] } })
  registerResources()
  const load = () => store.dispatch(fetchBounties())
  const canRedeem = () => getBounties(getStore().getState()).in_shop!.map(reward => canTake(reward, 1))
  const balances = () => getBounties(getStore().getState()).in_shop!.map(reward => reward.cr_points)
  const stamps = { id: 6, cr_points: 0, point_pool: { type: 'SC' } }
  serve({ '/bounties-list/': answerWith(200, { in_shop: [{ id: 5, is_redeemable: true, cr_points: 0 }, stamps] }) })
  await load()
  expect(canRedeem()).toEqual([true, false])
  store.signIn({})
  store.dispatch(loaded(CUSTOMER_RELATIONSHIP_SCHEMA, { points: 350 }))
  store.dispatch(userLoggedIn({ user: { id: '7' } }))
  expect(canRedeem()).toEqual([false, false])
  expect(balances()).toEqual([350, 0])
  await load()
  expect(canRedeem()).toEqual([true, false])
})
