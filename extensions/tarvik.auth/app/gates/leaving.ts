import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useDispatch } from 'brivola.redux/app/state'
import { useLayoutEffect } from 'react'
import { delay } from 'tarvik.vrelmont/app/device/timing'
import { useBusy } from 'tarvik.vrelmont/app/requests/oneAtATime'
import { logout } from '../state/actions'

/** Screens that the customer must not leave have no header. */
export function useHiddenHeader(navigation: ScreenProps['navigation']) {
  useLayoutEffect(() => navigation.setOptions({ headerShown: false }), [navigation])
}

/** Signs out once, however often the button is pressed; then the app starts anew. */
export function useLogout(delayInMs = 0) {
  const dispatch = useDispatch()
  const { isBusy, run } = useBusy()
  const leave = () =>
    run(async () => {
      await delay(delayInMs / 1000)
      dispatch(logout())
      return 'leaving'
    })
  return { isLeaving: isBusy, leave }
}
