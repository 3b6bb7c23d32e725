import { appState } from '@app/device/app-state'
import { useOnce } from '@app/framework'
import { getUser } from 'brivola.application/app/customer/selectors'
import { useSeenAgain } from 'brivola.navigation/app/decorators/focus'
import { useSelector } from 'brivola.redux/app/state'
import { type Dispatch, type SetStateAction, useCallback, useEffect, useState } from 'react'
import type { Bounty, Id } from '../../records'
import { onVouchersChanged } from './storedVouchers'
import { getVoucherSeconds } from './voucherDuration'
import { NoVoucher } from './voucherRecord'
import { beginVoucher, getVouchers, ofReward } from './vouchers'
import { type ActiveVoucher, getActiveVoucher } from './voucherTime'
import { askToBegin } from './wantedVoucher'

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
    const isThere = ofReward(await look(), id) !== undefined
    if (isThere) show()
    return isThere
  }
  return { isThere: ofReward(vouchers, id) !== undefined, isShown, show, open, hide: () => setShown(false) }
}

const RETRY_MS = 1000

/** Keeps the voucher on the screen as it is stored, from `open` to `close`. */
function followVoucher(bounty: Bounty, overallSeconds: number, set: Dispatch<SetStateAction<ActiveVoucher | undefined>>) {
  let retry: ReturnType<typeof setTimeout> | undefined
  let isClosed = false
  const isOver = (last?: ActiveVoucher) => ({
    ...{ bounty, fetchedBounty: {}, overallSeconds, readAt: 0 },
    ...last,
    remainingSeconds: 0,
  })
  async function read() {
    clearTimeout(retry)
    try {
      set(await getActiveVoucher(bounty, overallSeconds))
    } catch (error) {
      // It has been ended in another tab. A store that fails has ended nothing.
      if (error instanceof NoVoucher) set(last => (last?.isWaiting ? last : isOver(last)))
      else if (!isClosed) retry = setTimeout(read, RETRY_MS)
    }
  }
  return {
    async open(onLater: () => void) {
      const found = ofReward(await getVouchers(overallSeconds), bounty.id)
      if (found?.isWaiting) askToBegin(found, () => set(found), onLater)
      else read()
    },
    read,
    /** The customer sees it: its time begins now. */
    begin() {
      set(last => last && { ...last, isWaiting: false, readAt: performance.now() })
      beginVoucher(bounty, overallSeconds).then(read, read)
    },
    close() {
      isClosed = true
      clearTimeout(retry)
    },
  }
}

/** The voucher that is on the screen, also when it is over. Nothing until the customer has said that he shows it. */
export function useShownVoucher(bounty: Bounty, onLater: () => void) {
  const [overallSeconds] = useState(useSelector(getVoucherSeconds))
  const [voucher, setVoucher] = useState<ActiveVoucher>()
  const [{ open, read, begin, close }] = useState(() => followVoucher(bounty, overallSeconds, setVoucher))
  const isRead = voucher !== undefined

  useOnce(() => open(onLater))
  useEffect(() => close, [close])
  useEffect(() => (isRead ? appState.on(state => void (state === 'active' && read())) : undefined), [isRead, read])

  const expire = useCallback(() => setVoucher(last => last && { ...last, remainingSeconds: 0 }), [])
  return { voucher, begin, expire }
}
