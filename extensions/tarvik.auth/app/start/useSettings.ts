import { hasLoaded, isBusy } from '@app/resources'
import { getExtensionSettingsAnswer } from '@app/settings/selectors'
import { useSelector, useStore } from 'brivola.redux/app/state'
import { useCallback, useEffect, useState } from 'react'
import { loadWhatIsMissing, missingOf } from './startRequests'

/** On mount, loads what could not be loaded when the app started. While `isAsking` is true, nothing counts as failed. */
export function useWhatIsMissing() {
  const { dispatch, getState } = useStore()
  const [isIncomplete] = useState(() => missingOf(getState()).length > 0)
  const [isAsking, setAsking] = useState(isIncomplete)
  const tryAgain = useCallback(async () => {
    setAsking(true)
    await dispatch(loadWhatIsMissing())
    setAsking(false)
  }, [dispatch])
  useEffect(() => {
    if (isIncomplete) tryAgain()
  }, [isIncomplete, tryAgain])
  return { isAsking, tryAgain }
}

/** For screens that need the client's settings. Once the settings are loaded, `hasFailed` and `isLoading` are both false. */
export function useSettings(): { hasFailed: boolean; isLoading: boolean; tryAgain: () => void } {
  const { isAsking, tryAgain } = useWhatIsMissing()
  const answer = useSelector(getExtensionSettingsAnswer)
  const isLoading = isAsking || isBusy(answer)
  return { hasFailed: !hasLoaded(answer) && !isLoading, isLoading: !hasLoaded(answer) && isLoading, tryAgain }
}
