import { useSeen } from 'brivola.navigation/app/decorators/focus'
import { useDispatch } from 'brivola.redux/app/state'
import { useState } from 'react'
import {
  arePushMessagesPossible,
  hasPushPermission,
  requestPushPermissionManually,
} from 'tarvik.messaging-center/app/push/permission'

/** Where there are no push messages, nothing is offered. */
const isGrantedNow = async () => !(await arePushMessagesPossible()) || (await hasPushPermission()) === true

/**
 * Whether the customer gets push messages, also after he has changed it in the device's settings. Until that is known, nothing
 * is offered.
 */
export function usePushPermission(onChecked?: (isGranted: boolean) => void) {
  const dispatch = useDispatch()
  const [isGranted, setGranted] = useState(true)

  async function check(tell?: (isGranted: boolean) => void) {
    const found = await isGrantedNow().catch(() => true)
    setGranted(found)
    tell?.(found)
  }
  useSeen(() => check(onChecked))

  const request = (onCancel?: () => void) =>
    void Promise.resolve(dispatch(requestPushPermissionManually(onCancel))).finally(() => check())
  return { isGranted, request }
}
