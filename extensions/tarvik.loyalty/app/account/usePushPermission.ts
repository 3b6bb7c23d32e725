import { useOnVisit } from 'brivola.navigation/app/decorators/focus'
import { useDispatch } from 'brivola.redux/app/state'
import { useState } from 'react'
import {
  arePushMessagesPossible,
  hasPushPermission,
  requestPushPermissionManually,
} from 'tarvik.messaging-center/app/push/permission'

/** Also true if the device can't receive push messages, so that they aren't offered. */
const isGrantedNow = async () => !(await arePushMessagesPossible()) || (await hasPushPermission()) === true

/**
 * Returns whether the customer gets push messages, and follows changes in the device's settings. It is true until the first check
 * has ended, so that nothing is offered too early.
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
