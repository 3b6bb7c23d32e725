import { lazyPart } from '@app/framework'
import { useSeenAgain } from 'brivola.navigation/app/decorators/focus'
import { useCallback, useEffect, useState } from 'react'
import { findStoredVouchers } from './storedVouchers'

const RunningVouchers = lazyPart(async () => (await import('../detailScreens')).RunningVouchers)

/** At the top of the home and of the lists: what the customer has paid for and can still show. Its code comes with the first one. */
export function VouchersInReach() {
  const [isNeeded, setNeeded] = useState(false)
  const look = useCallback(() => {
    findStoredVouchers().then(
      found => found.length > 0 && setNeeded(true),
      () => undefined,
    )
  }, [])
  useEffect(look, [look])
  useSeenAgain(look)
  return isNeeded ? <RunningVouchers /> : null
}
