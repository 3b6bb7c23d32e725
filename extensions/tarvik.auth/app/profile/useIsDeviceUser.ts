import { useSelector } from 'brivola.redux/app/state'
import { getUser, isDeviceUser } from '../state/selectors'

/** Whether the account that is signed in was made for this device only. */
export function useIsDeviceUser(): { isDeviceUser: boolean } {
  return { isDeviceUser: useSelector(state => isDeviceUser(getUser(state))) }
}
