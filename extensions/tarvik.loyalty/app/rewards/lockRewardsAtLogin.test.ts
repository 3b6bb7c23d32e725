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

test("after visitors have signed in, they can't redeem a reward until the app knows whether they have enough points", async () => {
  const store = startStore({ 'tarvik.loyalty': { reducer, middleware: [lockRewardsAtLogin] } })
  registerResources()
  const load = () => store.dispatch(fetchBounties())
  const canRedeem = () => getBounties(getStore().getState()).in_shop!.map(reward => canTake(reward, 1))
  serve({ '/bounties-list/': answerWith(200, { in_shop: [{ id: 5, is_redeemable: true }] }) })
  await load()
  expect(canRedeem()).toEqual([true])
  store.dispatch(userLoggedIn({ user: { id: '7' } }))
  expect(canRedeem()).toEqual([false])
  await load()
  expect(canRedeem()).toEqual([true])
})
