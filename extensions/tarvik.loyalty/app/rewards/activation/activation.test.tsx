import { useBusy } from '@app/framework'
import { loaded } from '@app/resources'
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native'
import * as navigate from 'brivola.navigation/app/routing/navigate'
import { useSelector } from 'brivola.redux/app/state'
import { getStore } from 'brivola.redux/app/store'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { answerWith, late, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { loadTexts } from '../../../test/loadTexts'
import { FILTERED_BOUNTIES_SCHEMA } from '../../names'
import type { Bounty } from '../../records'
import { reducer } from '../../state/reducer'
import { fetchBounties } from '../../state/requests'
import { registerResources } from '../../state/resources'
import { getBounties } from '../../state/selectors'
import PromoCodeListScreen from '../codes/PromoCodeListScreen'
import { findReward } from '../rewardRules'
import { ActivateRewardButtonDetailScreen } from './ActivateRewardButton'
import { useActivation } from './useActivation'

const wrapper = ({ children }: { children: ReactNode }) => <Provider store={getStore()}>{children}</Provider>
const wait = (ms = 1000) => act(async () => void (await jest.advanceTimersByTimeAsync(ms)))

beforeAll(loadTexts)
beforeEach(() => {
  dev.reset()
  jest.useFakeTimers()
  jest.spyOn(console, 'log').mockImplementation()
  startStore({ 'tarvik.loyalty': { reducer } })
  registerResources()
})

test("customers confirm the price on the reward's page, not an older price from a list", async () => {
  const lamp = { reward_type: 7, is_activateable: true, is_activated: false, consume_points: true }
  const type = FILTERED_BOUNTIES_SCHEMA
  getStore().dispatch(loaded(type, { data: [{ type, id: '5', attributes: { ...lamp, needed_points: 50 } }] }))
  const button = (needed_points: number) => (
    <ActivateRewardButtonDetailScreen rewardId={5} reward={{ ...lamp, id: 5, needed_points }} />
  )
  const fetch = serve({})
  render(button(80), { wrapper })
  fireEvent.press(screen.getByTestId('button.activateReward.5'))
  await wait()
  expect(dev.alert.shown?.message).toContain('Points: 80')

  screen.rerender(button(90))
  await act(async () => dev.alert.press('Activate'))
  expect(dev.alert.shown?.message).toContain('Points: 90')
  expect(fetch).not.toHaveBeenCalled()
})

test("customers can't deactivate a reward that they have paid for, even if the server doesn't say that it cost points", async () => {
  const fetch = serve({})
  const lamp = { id: 5, reward_type: 7, is_activated: true, is_deactivatable: true, needed_points: 50 }
  render(<ActivateRewardButtonDetailScreen rewardId={5} reward={lamp} />, { wrapper })
  fireEvent.press(screen.getByTestId('button.activateReward.5'))
  await wait()
  expect(fetch).not.toHaveBeenCalled()
})

test('a reward that was redeemed automatically at the till can be activated again', async () => {
  const type = FILTERED_BOUNTIES_SCHEMA
  const coffee = { id: 5, reward_type: 7, is_activateable: true, is_activated: false, show_confirmation_dialog: 'never' }
  const active = { ...coffee, is_activateable: false, is_activated: true }
  let onServer = coffee
  const answer = (body: () => object) => () => answerWith(200, body())()
  serve({
    '/bounties-list/': answer(() => ({ in_shop: [onServer] })),
    '/bounties/5/': answer(() => ({ data: { type, id: '5', attributes: active } })),
  })
  const Page = () => {
    const reward = findReward(useSelector(getBounties), 5)
    return reward ? <ActivateRewardButtonDetailScreen rewardId={5} reward={reward} /> : null
  }
  const reload = () => act(async () => void (await getStore().dispatch(fetchBounties())))
  render(<Page />, { wrapper })
  await reload()
  fireEvent.press(screen.getByText('ACTIVATE'))
  onServer = active
  await wait()
  expect(screen.getByText('DEACTIVATE')).toBeTruthy()
  onServer = coffee
  await reload()
  expect(screen.getByText('ACTIVATE')).toBeTruthy()
})

test('customers learn why a reward was not switched on or off, or that it may have been, each time they try again', async () => {
  jest.spyOn(console, 'warn').mockImplementation()
  serve({ '/clients/': () => Promise.reject(new TypeError('Network request failed')) })
  const lamp: Bounty = { id: 5, is_activateable: true, is_deactivatable: true, show_confirmation_dialog: 'never' }
  /** Opens the reward's page, presses the button, and returns the alert's text. */
  const press = async (is_activated: boolean) => {
    const page = render(<ActivateRewardButtonDetailScreen rewardId={5} reward={{ ...lamp, is_activated }} />, { wrapper })
    fireEvent.press(screen.getByTestId('button.activateReward.5'))
    await wait()
    const text = dev.alert.shown?.message
    act(() => dev.alert.press('OK'))
    page.unmount()
    return text
  }
  expect(await press(false)).toContain('may be activated')
  expect(await press(false)).toContain('may be activated')
  expect(await press(true)).toContain('may be deactivated')
  serve({ '/clients/': answerWith(400, { code: 'LIMIT', message: 'Only three coupons at a time' }) })
  expect(await press(false)).toBe('Only three coupons at a time')
  for (const answer of [answerWith(400, {}), answerWith(200, { data: { type: FILTERED_BOUNTIES_SCHEMA, id: '6' } })]) {
    serve({ '/clients/': answer })
    expect(await press(false)).toContain('try again later')
  }
})

const refusal = { success: false, code: 'BOUNTY_NOT_ACTIVATED' }

test.each([
  ['the customer sees an error if the server refuses to activate a reward that was already active', true, refusal, 'Error'],
  ['the customer sees a success if an earlier request has already activated the reward', false, refusal, 'CONGRATULATIONS'],
  [
    'the customer sees a success if the server sends an empty list of codes for a reward that has none',
    false,
    { success: true, activated_bounty: { id: 1, activated_promo_codes: [] } },
    'CONGRATULATIONS',
  ],
])('%s', async (_, is_activated, answer, title) => {
  serve({
    '/activate/': answerWith(200, answer),
    '/bounties-list/': answerWith(200, { in_shop: [{ id: 5, is_activated: true }] }),
  })
  const { result } = renderHook(() => useActivation({ run: useBusy().run, onCodes: jest.fn(), onFinish: jest.fn() }), { wrapper })
  await act(async () => result.current({ id: 5, is_activated, is_activateable: true, show_confirmation_dialog: 'never' }))
  await wait()
  expect(dev.alert.shown?.title).toBe(title)
})

test('the customer sees a success after a lost response, even if the page of the reward reloads during the check', async () => {
  serve({
    '/activate/': () => Promise.reject(new TypeError('Network request failed')),
    '/bounties-list/': late(answerWith(200, { in_shop: [{ id: 5, is_activated: true }] })),
  })
  const { result } = renderHook(() => useActivation({ run: useBusy().run, onCodes: jest.fn(), onFinish: jest.fn() }), { wrapper })
  await act(async () => result.current({ id: 5, is_activateable: true, show_confirmation_dialog: 'never' }))
  await wait()
  getStore().dispatch(fetchBounties())
  await wait(10_000)
  expect(dev.alert.shown?.title).toBe('CONGRATULATIONS')
})

test('customers who have paid for an instant reward learn that they still have to redeem it, if that is so', async () => {
  const course = { id: 5, reward_type: 5, is_activated: true, is_redeemable: true }
  serve({ '/activate/': answerWith(200, { success: true, bounties: { in_shop: [course] } }) })
  const { result } = renderHook(() => useActivation({ run: useBusy().run, onCodes: jest.fn(), onFinish: jest.fn() }), { wrapper })
  await act(async () => result.current({ id: 5, reward_type: 5, is_activateable: true, show_confirmation_dialog: 'never' }))
  await wait()
  expect(dev.alert.shown?.message).toContain('can now be redeemed')
})

test('customers learn if there are no codes left for a reward that they have paid for', async () => {
  const noCodes = { id: 1, activated_promo_codes: [] }
  serve({ '/activate/': answerWith(200, { success: true, activated_bounty: noCodes }) })
  const onCodes = jest.fn()
  const { result } = renderHook(() => useActivation({ run: useBusy().run, onCodes, onFinish: jest.fn() }), { wrapper })
  const reward: Bounty = { id: 5, reward_type: 3, is_activateable: true, show_confirmation_dialog: 'never' }
  await act(async () => result.current(reward))
  await wait()
  // The reward says in which form codes appear.
  expect(onCodes).toHaveBeenCalledWith({ ...noCodes, bounty: reward })
})

test('customers who have left the page of a reward can open its code, even if the list of codes fails to load', async () => {
  const codes = { id: 1, activated_promo_codes: [{ code: 'SAVE10' }] }
  serve({ '/activate/': answerWith(200, { success: true, activated_bounty: codes }) })
  const open = jest.spyOn(navigate, 'navigateTo').mockImplementation()
  const onCodes = jest.fn()
  const page = renderHook(() => useActivation({ run: useBusy().run, onCodes, onFinish: jest.fn() }), { wrapper })
  act(() => page.result.current({ id: 5, is_activateable: true, show_confirmation_dialog: 'never' }))
  page.unmount()
  await wait()
  dev.alert.press('Ok')
  expect(onCodes).not.toHaveBeenCalled()

  const params = open.mock.calls[0]![1]
  render(<PromoCodeListScreen {...({ route: { params } } as any)} />, { wrapper })
  await wait()
  expect(screen.getByTestId('promoCodes.text')).toHaveTextContent(/SAVE10/)
})
