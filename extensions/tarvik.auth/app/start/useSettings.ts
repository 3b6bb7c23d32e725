import { hasLoaded, isBusy } from '@app/resources'
import { getExtensionSettingsAnswer } from '@app/settings/selectors'
import { useSelector, useStore } from 'brivola.redux/app/state'
import { useCallback, useEffect, useState } from 'react'
import { loadWhatIsMissing, missingOf } from './startRequests'

/** Asks for what the start could not load as soon as the caller is drawn. Before that is done nothing has failed for good. */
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

/** For what can't be drawn without the client's settings. Once they are there nothing has failed, and nothing is loading. */
export function useSettings(): { hasFailed: boolean; isLoading: boolean; tryAgain: () => void } {
  const { isAsking, tryAgain } = useWhatIsMissing()
  const answer = useSelector(getExtensionSettingsAnswer)
  const isLoading = isAsking || isBusy(answer)
  return { hasFailed: !hasLoaded(answer) && !isLoading, isLoading: !hasLoaded(answer) && isLoading, tryAgain }
}
