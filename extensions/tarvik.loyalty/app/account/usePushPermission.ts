import { useOnVisit } from 'brivola.navigation/app/decorators/focus'
import { useDispatch } from 'brivola.redux/app/state'
import { useState } from 'react'
import {
  arePushMessagesPossible,
  hasPushPermission,
  requestPushPermissionManually,
} from 'tarvik.messaging-center/app/push/permission'

/** Returns true if the customer has allowed push messages, or if the device can't receive them. */
const isGrantedNow = async () => !(await arePushMessagesPossible()) || (await hasPushPermission()) === true

/**
 * Returns whether the customer allows push messages. Checks this whenever the screen is shown. Returns true until the first check
 * has ended, so that push messages aren't offered too early.
 */
export function usePushPermission(onChecked?: (isGranted: boolean) => void) {
  const dispatch = useDispatch()
  const [isGranted, setGranted] = useState(true)

  async function check(tell?: (isGranted: boolean) => void) {
    const found = await isGrantedNow().catch(() => true)
    setGranted(found)
    tell?.(found)
  }
  useOnVisit(() => check(onChecked))

  const request = (onCancel?: () => void) =>
    void Promise.resolve(dispatch(requestPushPermissionManually(onCancel))).finally(() => check())
  return { isGranted, request }
}
