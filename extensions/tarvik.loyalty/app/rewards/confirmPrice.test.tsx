import { queryClient } from '@app/resources'
import { QueryClientProvider } from '@tanstack/react-query'
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native'
import * as container from 'brivola.navigation/app/routing/container'
import { getStore } from 'brivola.redux/app/store'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { answerWith, type Server, serve } from 'tarvik.auth/test/fakeServer'
import { openedWith } from 'tarvik.auth/test/showScreen'
import { startStore } from 'tarvik.auth/test/startStore'
import { setNetInfoStatus } from 'tarvik.vrelmont/app/state/actions'
import { loadTexts } from '../../test/loadTexts'
import type { Id } from '../records'
import { reducer } from '../state/reducer'
import { fetchBounties } from '../state/requests'
import { registerResources } from '../state/resources'
import { activationPrice, redemptionPrice, useConfirmPrice } from './confirmPrice'
import { useParticipation } from './contests/useParticipation'
import { RewardDetailsScreen } from './details/RewardDetailsScreen'
import { RedeemShippingRewardScreen } from './shipping/RedeemShippingRewardScreen'
import { RedeemInShopScreen } from './shop/RedeemInShopScreen'

const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queryClient}>
    <Provider store={getStore()}>{children}</Provider>
  </QueryClientProvider>
)
const reward = { id: 5, needed_points: 80, is_free_reward_usage_enabled: true }
const left = (total: number) => answerWith(200, { total })

function startSignedIn() {
  queryClient.clear()
  const store = startStore({ 'tarvik.loyalty': { reducer } })
  registerResources()
  store.signIn({})
  store.dispatch(
    setNetInfoStatus({ isConnected: true, isInternetReachable: true, isInternetAvailable: true, appStartTimedOut: null }),
  )
  return store
}

beforeAll(loadTexts)
beforeEach(dev.reset)

test.each<[string, Server[string][], string[]]>([
  ['customers see only one question before they redeem a reward for free', [left(1), left(1)], ['Redeemable without']],
  [
    'if the free redemptions are used up before customers have confirmed, they are asked again, with the price',
    [left(1), left(0)],
    ['Redeemable without', 'Points: 80'],
  ],
  [
    "customers confirm the full price if the app can't tell whether a reward is free",
    [answerWith(500, {}), left(1)],
    ['Points: 80'],
  ],
])('%s', async (_, answers, questions) => {
  jest.spyOn(console, 'log').mockImplementation()
  queryClient.clear()
  const left = [...answers]
  serve({ '/redeemable-free-reward-usages/': () => (left.length > 1 ? left.shift()! : left[0]!)() })
  startStore({ 'tarvik.loyalty': { reducer } })
  const onConfirm = jest.fn()
  const { result } = renderHook(useConfirmPrice, { wrapper })
  await act(async () => result.current.confirmPrice(redemptionPrice(reward, 1, 80), onConfirm))
  for (const question of questions) {
    expect(onConfirm).not.toHaveBeenCalled()
    expect(dev.alert.shown?.message).toContain(question)
    await queryClient.invalidateQueries()
    await act(async () => dev.alert.press('Confirm'))
  }
  expect(onConfirm).toHaveBeenCalledTimes(1)
})

test('customers confirm the price before they activate a reward, and again if it has risen in the meantime', async () => {
  startStore({ 'tarvik.loyalty': { reducer } })
  const onConfirm = jest.fn()
  const { result } = renderHook(useConfirmPrice, { wrapper })
  let needed_points = 50
  const loadPrice = activationPrice(() => ({ id: 5, needed_points }))
  await act(async () => result.current.confirmPrice(loadPrice, onConfirm))
  expect(dev.alert.shown?.message).toContain('Points: 50')

  needed_points = 80
  await act(async () => dev.alert.press('Activate'))
  expect(onConfirm).not.toHaveBeenCalled()
  expect(dev.alert.shown?.message).toContain('Points: 80')

  await act(async () => dev.alert.press('Activate'))
  expect(onConfirm).toHaveBeenCalledTimes(1)
})

test.each([
  ["another reward's page, customers can't confirm the first reward's price there", 6, 0],
  ["the same reward's page again, customers can confirm its price there", '5', 1],
])('if a link opens %s', async (_, opened, payments) => {
  startStore({ 'tarvik.loyalty': { reducer } })
  const show = (key: string, bountyId: Id) =>
    jest.spyOn(container, 'getCurrentRoute').mockReturnValue({ key, name: 'Reward', params: { bountyId } })
  const onConfirm = jest.fn()
  const { result } = renderHook(useConfirmPrice, { wrapper })
  const press = () =>
    result.current.confirmPrice(
      activationPrice(() => ({ id: 5, needed_points: 50 })),
      onConfirm,
    )
  show('first', 5)
  await act(async () => press())
  show('second', opened)
  await act(async () => dev.alert.press('Activate'))
  expect(onConfirm).toHaveBeenCalledTimes(payments)

  // The page can also open while the price is loading. The question about it then doesn't appear.
  show('first', 5)
  await act(async () => {
    press()
    show('second', opened)
  })
  expect(Boolean(dev.alert.shown)).toBe(payments > 0)
  if (payments) dev.alert.press('Cancel')
  jest.restoreAllMocks()
})

test.each([
  ["in points, even if the server doesn't say that they are deducted", undefined, 'for 50 Points'],
  ['in stamps', { type: 'SC' }, 'Stamps: 50'],
])('customers confirm the price of a contest %s', async (_, point_pool, text) => {
  startStore({ 'tarvik.loyalty': { reducer } })
  const { result } = renderHook(() => useParticipation({ id: 5, needed_points: 50, point_pool }, jest.fn()), { wrapper })
  await act(async () => void result.current.participate())
  expect(dev.alert.shown?.message).toContain(text)
  dev.alert.press('Later')
})

test.each([
  ["the reward's page", RewardDetailsScreen],
  ['the screen for redeeming it in a shop', RedeemInShopScreen],
  ['the screen for redeeming it by post', RedeemShippingRewardScreen],
])('if customers have paid for a reward by activating it, %s says that it costs nothing more', async (_, Screen) => {
  const bounty = { id: 5, needed_points: 100, consume_points: true, cr_points: 250, is_activated: true, is_redeemable: true }
  serve({ '/bounties-list/': answerWith(200, { in_shop: [bounty] }) })
  const store = startSignedIn()
  store.setSettings({ loyalty: { enable_reward_quantities: true } })
  render(<Screen {...openedWith({ bountyId: 5 })} />, { wrapper })
  await act(async () => void (await store.dispatch(fetchBounties())))
  expect(screen.getByTestId('reward.price')).toHaveTextContent('Redeemable without Points')
  expect(screen.queryByTestId('quantity.increase')).toBeNull()
})

/** Opens a screen that says that the reward is free. Then uses up the free redemptions on another device. */
async function openNoLongerFree(Screen: typeof RedeemInShopScreen, button: string) {
  let total = 1
  const bounty = { ...reward, is_redeemable: true, cr_points: 100, show_confirmation_dialog: 'never' }
  const fetch = serve({
    '/redeemable-free-reward-usages/': () => left(total)(),
    '/bounties/redeem/': answerWith(200, { success: true }),
    '/bounties-list/': answerWith(200, { in_shop: [bounty] }),
  })
  const store = startSignedIn()
  render(<Screen {...openedWith({ bountyId: 5 })} />, { wrapper })
  await act(async () => void (await store.dispatch(fetchBounties())))
  await screen.findByText('Redeemable without Points')
  total = 0
  return {
    sent: () => fetch.mock.calls.filter(([url]) => url.includes('/bounties/redeem/')).length,
    press: () => act(async () => void fireEvent.press(screen.getByTestId(button))),
  }
}

test('customers see the new price if the free redemptions of a reward that is sent by post were used up on another device', async () => {
  const { sent, press } = await openNoLongerFree(RedeemShippingRewardScreen, 'shipping.redeem')
  await press()
  expect([dev.alert.shown?.message, sent()]).toEqual(['Points: 80', 0])
  dev.alert.press('OK')
  await press()
  expect(sent()).toBe(1)
})

test('if a reward is no longer free, customers in the shop have to confirm its price, even if the client never asks', async () => {
  const { sent, press } = await openNoLongerFree(RedeemInShopScreen, 'loyalty.reward.redeemfinal')
  await press()
  expect([dev.alert.shown?.message, sent()]).toEqual([expect.stringContaining('Points: 80'), 0])
  await act(async () => dev.alert.press('Confirm'))
  expect(sent()).toBe(1)
})
