import { lazyPart } from '@app/framework'
import { useOnVisit } from 'brivola.navigation/app/decorators/focus'
import { useCallback, useEffect, useState } from 'react'
import { mayHaveVouchers, onVouchersChanged } from './storedVouchers'

const VoucherBars = lazyPart(async () => (await import('../detailScreens')).VoucherBars)

/**
 * Shows the customer's vouchers at the top of the home screen and of lists. If there are none, the code for vouchers isn't
 * loaded.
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
