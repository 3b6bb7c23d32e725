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

/** The customer's vouchers. They are read again whenever the screen is seen again, and when one is added, begins or ends. */
export function useVouchers() {
  const [vouchers, setVouchers] = useState(none)
  const userId = useSelector(getUser)?.id
  const fullTime = useSelector(getVoucherSeconds)

  // biome-ignore lint/correctness/useExhaustiveDependencies: the vouchers depend on both
  const look = useCallback(async () => {
    const found = await getVouchers()
    // Most have none: what shows a reward need not be drawn again for that.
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

/** The reward as it was when the customer redeemed it, as long as he can show its voucher. */
export const usePaidReward = (bountyId?: Id): Bounty | undefined => ofReward(useVouchers().vouchers, bountyId)?.bounty

/** The customer's voucher of a reward, and the one on the screen. */
export function useVoucher({ id }: Bounty, isRedeeming: boolean) {
  const { vouchers, look } = useVouchers()
  const [shown, setShown] = useState<Voucher>()
  useEffect(() => {
    // Another tab may have got it.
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
