import { useOnVisit } from 'brivola.navigation/app/decorators/focus'
import { useDispatch } from 'brivola.redux/app/state'
import { refreshProfile } from './updateProfile'

/** Loads the profile again whenever the customer opens a screen or returns to it, because it may have been changed elsewhere. */
export function useFreshProfile(isEnabled = true) {
  const dispatch = useDispatch()
  useOnVisit(() => {
    if (isEnabled) dispatch(refreshProfile())
  })
}
