import { appState } from '@app/device/app-state'
import { getUser } from 'brivola.application/app/customer/selectors'
import { useSeenAgain } from 'brivola.navigation/app/decorators/focus'
import { useSelector } from 'brivola.redux/app/state'
import { useCallback, useEffect, useState } from 'react'
import type { Bounty, Id } from '../../records'
import { askToShow } from './askToShow'
import { onVouchersChanged } from './storedVouchers'
import { getVoucherSeconds } from './voucherDuration'
import { NoVoucher } from './voucherRecord'
import { beginVoucher, getVouchers, ofReward } from './vouchers'
import { type ActiveVoucher, getActiveVoucher } from './voucherTime'

const none: ActiveVoucher[] = []

/** What the customer can show, looked up whenever he sees the screen again, and when a voucher comes, begins or ends. */
export function useVouchers() {
  const [vouchers, setVouchers] = useState(none)
  const overallSeconds = useSelector(getVoucherSeconds)
  const userId = useSelector(getUser)?.id

  // biome-ignore lint/correctness/useExhaustiveDependencies: a voucher belongs to its customer
  const look = useCallback(async () => {
    const found = await getVouchers(overallSeconds)
    // Most have none: what shows a reward need not be drawn again for that.
    setVouchers(last => (found.length || last.length ? found : last))
    return found
  }, [overallSeconds, userId])
  useEffect(() => {
    look()
    return onVouchersChanged(look)
  }, [look])
  useSeenAgain(look)
  return { vouchers, look }
}

/** The reward as it was when the customer redeemed it, as long as he can show its voucher. */
export const usePaidReward = (bountyId?: Id): Bounty | undefined => ofReward(useVouchers().vouchers, bountyId)?.bounty

/** Whether the customer has a voucher of the reward, and whether it shows. */
export function useVoucher({ id }: Bounty, isRedeeming: boolean) {
  const { vouchers, look } = useVouchers()
  const [isShown, setShown] = useState(false)
  const show = useCallback(() => setShown(true), [])
  useEffect(() => {
    // Another tab may have got it.
    if (!isRedeeming) look()
  }, [look, isRedeeming])

  /** Shows it when there is one, and gives whether there is. */
  async function open(): Promise<boolean> {
    const voucher = ofReward(await look(), id)
    if (voucher) askToShow(voucher, show)
    return voucher !== undefined
  }
  return { isThere: ofReward(vouchers, id) !== undefined, isShown, show, open, hide: () => setShown(false) }
}

const RETRY_MS = 1000

/** The voucher that is on the screen. Nothing until it has been read. */
export function useShownVoucher(bounty: Bounty) {
  const [overallSeconds] = useState(useSelector(getVoucherSeconds))
  const [voucher, setVoucher] = useState<ActiveVoucher>()

  // biome-ignore lint/correctness/useExhaustiveDependencies: one modal shows one reward
  useEffect(() => {
    let retry: ReturnType<typeof setTimeout> | undefined
    let isClosed = false
    const isOver = (last?: ActiveVoucher) => ({
      ...{ bounty, fetchedBounty: {}, overallSeconds, readAt: 0 },
      ...last,
      remainingSeconds: 0,
    })
    const read = async () => {
      clearTimeout(retry)
      try {
        setVoucher(await getActiveVoucher(bounty, overallSeconds))
      } catch (error) {
        // It has been ended in another tab. A store that fails has ended nothing.
        if (error instanceof NoVoucher) setVoucher(isOver)
        else if (!isClosed) retry = setTimeout(read, RETRY_MS)
      }
    }
    beginVoucher(bounty, overallSeconds).then(read, read)
    const stop = appState.on(state => state === 'active' && read())
    return () => {
      isClosed = true
      stop()
      clearTimeout(retry)
    }
  }, [])

  const expire = useCallback(() => setVoucher(last => last && { ...last, remainingSeconds: 0 }), [])
  return { voucher, expire }
}
