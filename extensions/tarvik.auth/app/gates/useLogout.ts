import { useBusy } from '@app/framework'
import { useDispatch } from 'brivola.redux/app/state'
import { delay } from 'tarvik.vrelmont/app/device/timing'
import { logout } from '../state/actions'

/** `leave` signs the customer out, which restarts the app. Until then, further presses are ignored. */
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
