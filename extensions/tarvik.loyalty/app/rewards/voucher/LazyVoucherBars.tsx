import { lazyPart } from '@app/framework'
import { useOnVisit } from 'brivola.navigation/app/decorators/focus'
import { useCallback, useEffect, useState } from 'react'
import { mayHaveVouchers, onVouchersChanged } from './storedVouchers'

const VoucherBars = lazyPart(async () => (await import('../detailScreens')).VoucherBars)

/**
 * Shows the customer's vouchers at the top of the home screen and of lists. The module for vouchers is only imported if they have
 * any.
 */
export function LazyVoucherBars() {
  const [isNeeded, setNeeded] = useState(false)
  const look = useCallback(() => {
    mayHaveVouchers().then(
      found => {
        if (found) setNeeded(true)
      },
      () => undefined,
    )
  }, [])
  useOnVisit(look)
  useEffect(() => onVouchersChanged(look), [look])
  return isNeeded ? <VoucherBars /> : null
}
