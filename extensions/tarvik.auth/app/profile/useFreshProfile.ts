import { useOnVisit } from 'brivola.navigation/app/decorators/focus'
import { useDispatch } from 'brivola.redux/app/state'
import { refreshProfile } from './updateProfile'

/** For forms of the profile: whoever opens or sees one again finds what holds now, whoever has changed it. */
export function useFreshProfile(isWanted = true) {
  const dispatch = useDispatch()
  useOnVisit(() => {
    if (isWanted) dispatch(refreshProfile())
  })
}
