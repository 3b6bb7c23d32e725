import { worthRetrying } from '@app/device/network/reconnect'
import { useState } from 'react'

/**
 * Returns whether a picture couldn't be loaded. Call `fail` when that happens. The failure is forgotten as soon as it's worth
 * trying again, and for another address.
 */
export function useFailure<Address extends string | number>(address?: Address) {
  const [failed, setFailed] = useState<Address>()
  const tryAgain = () => setFailed(undefined)
  function fail() {
    setFailed(address)
    void worthRetrying().then(tryAgain)
  }
  return { hasFailed: address !== undefined && address === failed, fail, tryAgain }
}
