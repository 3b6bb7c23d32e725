import { lazyPart } from '@app/framework'
import { useOnVisit } from 'brivola.navigation/app/decorators/focus'
import { useCallback, useEffect, useState } from 'react'
import { mayHaveVouchers, onVouchersChanged } from './storedVouchers'

const VoucherBars = lazyPart(async () => (await import('../detailScreens')).VoucherBars)

/** At the top of the home and of the lists: what the customer has paid for and can still show. Its code comes with the first one. */
export function VouchersInReach() {
  const [isNeeded, setNeeded] = useState(false)
  const look = useCallback(() => {
    mayHaveVouchers().then(
      found => found && setNeeded(true),
      () => undefined,
    )
  }, [])
  useOnVisit(look)
  useEffect(() => onVouchersChanged(look), [look])
  return isNeeded ? <VoucherBars /> : null
}
