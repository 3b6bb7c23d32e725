import { getUser } from 'brivola.application/app/customer/selectors'
import { useOnReturn } from 'brivola.navigation/app/decorators/focus'
import { useSelector } from 'brivola.redux/app/state'
import { useCallback, useEffect, useState } from 'react'
import type { Bounty, Id } from '../../records'
import { askToShow } from './askToShow'
import { onVouchersChanged } from './storedVouchers'
import { getVoucherSeconds } from './voucherDuration'
import { getVouchers, ofReward, type Voucher } from './vouchers'

const none: Voucher[] = []

/**
 * Returns the customer's vouchers. Reads them again whenever the customer returns to the screen, and when a voucher is added,
 * begins or ends.
 */
export function useVouchers() {
  const [vouchers, setVouchers] = useState(none)
  const userId = useSelector(getUser)?.id
  const fullTime = useSelector(getVoucherSeconds)

  // biome-ignore lint/correctness/useExhaustiveDependencies: the vouchers depend on both
  const look = useCallback(async () => {
    const found = await getVouchers()
    // Most customers have none. Keeping the same empty list avoids drawing again.
    setVouchers(last => (found.length || last.length ? found : last))
    return found
  }, [userId, fullTime])
  useEffect(() => {
    look()
    return onVouchersChanged(look)
  }, [look])
  useOnReturn(look)
  return { vouchers, look }
}

/** Returns the reward as it was when the customer redeemed it, as long as its voucher is valid. */
export const usePaidReward = (bountyId?: Id): Bounty | undefined => ofReward(useVouchers().vouchers, bountyId)?.bounty

/** Returns the customer's voucher for a reward, and functions to show and hide it. */
export function useVoucher({ id }: Bounty, isRedeeming: boolean) {
  const { vouchers, look } = useVouchers()
  const [shown, setShown] = useState<Voucher>()
  useEffect(() => {
    // Another tab may have added the voucher, and doesn't notify this one.
    if (!isRedeeming) look()
  }, [look, isRedeeming])

  /** Shows the voucher if there is one, and returns whether there is. */
  const open = useCallback(async () => {
    const voucher = ofReward(await look(), id)
    if (voucher) askToShow(voucher, setShown)
    return voucher !== undefined
  }, [look, id])
  return { isThere: ofReward(vouchers, id) !== undefined, shown, show: setShown, open, hide: () => setShown(undefined) }
}
