import { network } from '@app/device/network'
import { isOnline } from '@app/device/network/reconnect'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { restartApp } from 'brivola.application/app/restart/restartApp'
import { useEffect, useState } from 'react'

/** Restarts the app. Only appears with a connection, such as after a slow start: the app then stays offline until it restarts. */
export function RetryButton() {
  const [isConnected, setConnected] = useState(false)
  useEffect(() => network.on(state => setConnected(isOnline(state))), [])
  return isConnected && <LoadFailure isPart message="" onRetry={restartApp} />
}
