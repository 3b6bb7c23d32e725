import { queryClient } from '@app/resources'
import { act, renderHook } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { answerWith, type Server, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { loadTexts } from '../../test/loadTexts'
import { reducer } from '../state/reducer'
import { rewardOffer, useConfirmPrice } from './confirmPrice'

const wrapper = ({ children }: { children: ReactNode }) => <Provider store={getStore()}>{children}</Provider>
const reward = { id: 5, needed_points: 80, is_free_reward_usage_enabled: true }
const left = (total: number) => answerWith(200, { total })

beforeAll(loadTexts)

test.each<[string, Server[string][], string[]]>([
  ['a free reward is confirmed once', [left(1), left(1)], ['Redeemable without']],
  [
    'free usages that are spent while the question is open bring the price back',
    [left(1), left(0)],
    ['Redeemable without', 'Points: 80'],
  ],
  ['free usages that can’t be loaded aren’t promised', [answerWith(500, {}), left(1)], ['Points: 80']],
])('%s', async (_, answers, questions) => {
  jest.spyOn(console, 'log').mockImplementation()
  queryClient.clear()
  const left = [...answers]
  serve({ '/redeemable-free-reward-usages/': () => (left.length > 1 ? left.shift()! : left[0]!)() })
  startStore({ 'tarvik.loyalty': { reducer } })
  const onConfirm = jest.fn()
  const { result } = renderHook(useConfirmPrice, { wrapper })
  await act(async () => result.current.confirmPrice(rewardOffer(reward, 1), onConfirm))
  for (const question of questions) {
    expect(onConfirm).not.toHaveBeenCalled()
    expect(dev.alert.shown?.message).toContain(question)
    await queryClient.invalidateQueries()
    await act(async () => dev.alert.press('Confirm'))
  }
  expect(onConfirm).toHaveBeenCalledTimes(1)
})
