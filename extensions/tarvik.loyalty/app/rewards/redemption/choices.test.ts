import { act, renderHook } from '@testing-library/react-native'
import type { Bounty } from '../../records'
import { useChoices } from './choices'

test('if others take some of the stock after customers have chosen a quantity, the quantity shrinks to what is left', () => {
  const { result, rerender } = renderHook((bounty: Bounty) => useChoices(bounty), { initialProps: { id: 101, availability: 5 } })
  act(() => result.current.setQuantity(3))
  expect(result.current.quantity).toBe(3)
  rerender({ id: 101, availability: 2 })
  expect(result.current.quantity).toBe(2)
  rerender({ id: 101, availability: -1 })
  expect(result.current.quantity).toBe(3)
})

test('if customers activate a reward on another phone after they have chosen a quantity, they only redeem the one that is paid', () => {
  const reward = { id: 101, is_redeemable: true }
  const { result, rerender } = renderHook((bounty: Bounty) => useChoices(bounty), { initialProps: reward })
  act(() => result.current.setQuantity(3))
  rerender({ ...reward, is_activated: true })
  expect(result.current.quantity).toBe(1)
})
