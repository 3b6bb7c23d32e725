import { useSeenAgain } from 'brivola.navigation/app/decorators/focus'
import { useDispatch } from 'brivola.redux/app/state'
import { useEffect } from 'react'
import { refreshProfile } from './updateProfile'

/** For forms of the profile: whoever opens or sees one again finds what holds now, whoever has changed it. */
export function useFreshProfile(isWanted = true) {
  const dispatch = useDispatch()
  const refresh = () => {
    if (isWanted) void dispatch(refreshProfile())
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, as the form opens
  useEffect(refresh, [])
  useSeenAgain(refresh)
}
