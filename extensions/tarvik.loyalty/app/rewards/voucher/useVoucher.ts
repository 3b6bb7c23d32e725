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
 * Returns the customer's vouchers. Reads them again when the customer returns to the screen, and when a voucher is added, opened
 * or used.
 */
export function useVouchers() {
  const [vouchers, setVouchers] = useState(none)
  const userId = useSelector(getUser)?.id
  const fullTime = useSelector(getVoucherSeconds)

  // biome-ignore lint/correctness/useExhaustiveDependencies: the vouchers depend on both
  const look = useCallback(async () => {
    const found = await getVouchers()
    // If there are still no vouchers, keeps the same empty list, so that nothing renders again.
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

/** Returns the reward as it was when the customer redeemed it. Undefined without a voucher. */
export const usePaidReward = (bountyId?: Id): Bounty | undefined => ofReward(useVouchers().vouchers, bountyId)?.bounty

/** Returns whether the customer has a voucher for the reward, and functions to show and hide it. */
export function useVoucher({ id }: Bounty, isRedeeming: boolean) {
  const { vouchers, look } = useVouchers()
  const [shown, setShown] = useState<Voucher>()
  useEffect(() => {
    // Looks for vouchers after each redemption, because another browser tab may have added one. Tabs don't notify each other.
    if (!isRedeeming) look()
  }, [look, isRedeeming])

  /** Opens the customer's voucher for this reward. Returns false if they have none. */
  const open = useCallback(async () => {
    const voucher = ofReward(await look(), id)
    if (voucher) askToShow(voucher, setShown)
    return voucher !== undefined
  }, [look, id])
  return { isThere: ofReward(vouchers, id) !== undefined, shown, show: setShown, open, hide: () => setShown(undefined) }
}
