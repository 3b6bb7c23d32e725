import { hasLoaded, isBusy } from '@app/resources'
import { getExtensionSettingsAnswer } from '@app/settings/selectors'
import { useSelector, useStore } from 'brivola.redux/app/state'
import { useCallback, useEffect, useState } from 'react'
import { findFailedRequests, retryStartRequests } from './startRequests'

/** On mount, loads what could not be loaded when the app started. While `isAsking` is true, nothing counts as failed. */
export function useStartRetry() {
  const { dispatch, getState } = useStore()
  const [isIncomplete] = useState(() => findFailedRequests(getState()).length > 0)
  const [isAsking, setAsking] = useState(isIncomplete)
  const tryAgain = useCallback(async () => {
    setAsking(true)
    await dispatch(retryStartRequests())
    setAsking(false)
  }, [dispatch])
  useEffect(() => {
    if (isIncomplete) tryAgain()
  }, [isIncomplete, tryAgain])
  return { isAsking, tryAgain }
}

/** For screens that need the client's settings. Once the settings are loaded, `hasFailed` and `isLoading` are both false. */
export function useSettings(): { hasFailed: boolean; isLoading: boolean; tryAgain: () => void } {
  const { isAsking, tryAgain } = useStartRetry()
  const answer = useSelector(getExtensionSettingsAnswer)
  const isLoading = isAsking || isBusy(answer)
  return { hasFailed: !hasLoaded(answer) && !isLoading, isLoading: !hasLoaded(answer) && isLoading, tryAgain }
}
