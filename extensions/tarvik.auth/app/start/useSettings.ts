import { hasLoaded, isBusy } from '@app/resources'
import { getExtensionSettingsAnswer } from '@app/settings/selectors'
import { useSelector, useStore } from 'brivola.redux/app/state'
import { useCallback, useEffect, useState } from 'react'
import { findFailedRequests, retryStartRequests } from './startRequests'

/** On mount, repeats the requests that failed when the app started. Don't show an error while `isRetrying` is true. */
export function useStartRetry() {
  const { dispatch, getState } = useStore()
  const [isIncomplete] = useState(() => findFailedRequests(getState()).length > 0)
  const [isRetrying, setRetrying] = useState(isIncomplete)
  const tryAgain = useCallback(async () => {
    setRetrying(true)
    await dispatch(retryStartRequests())
    setRetrying(false)
  }, [dispatch])
  useEffect(() => {
    if (isIncomplete) tryAgain()
  }, [isIncomplete, tryAgain])
  return { isRetrying, tryAgain }
}

/** For screens that need the client's settings. Once the settings are loaded, `hasFailed` and `isLoading` are both false. */
export function useSettings(): { hasFailed: boolean; isLoading: boolean; tryAgain: () => void } {
  const { isRetrying, tryAgain } = useStartRetry()
  const answer = useSelector(getExtensionSettingsAnswer)
  const isLoading = isRetrying || isBusy(answer)
  return { hasFailed: !hasLoaded(answer) && !isLoading, isLoading: !hasLoaded(answer) && isLoading, tryAgain }
}
