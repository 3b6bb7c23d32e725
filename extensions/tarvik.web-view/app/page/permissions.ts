import { showAlert } from '@app/device/alert'
import { PERMISSIONS } from '@app/device/permissions'
import { platform } from '@app/device/platform'
import { getExtension, hasExtension, useOnce } from '@app/framework'
import {
  checkPermissions,
  locationPermission,
  openSettings,
  PERMISSION_RESULT_TYPES as RESULTS,
  requestPermissions,
} from 'brivola.permissions/app/permissions'
import { useState } from 'react'
import { t } from '../texts'

/**
 * Asks for permission to use the camera. Only needed on Android: there, a page can only use the camera, for example to scan
 * codes, if the app has this permission.
 */
export async function requestCameraPermission(): Promise<void> {
  if (platform.os === 'ios' || !hasExtension('tarvik.camera')) return
  const camera = PERMISSIONS.ANDROID.CAMERA!
  if ((await checkPermissions(camera)) === RESULTS.GRANTED) return
  if ((await requestPermissions(camera))?.[camera] === RESULTS.GRANTED) return
  showAlert(t('cameraPermissionInfo'), t('cameraPermissionDenied'), [
    { text: t('cameraPermissionCancleText'), style: 'cancel' },
    { text: t('cameraPermissionOpenSettingsText'), onPress: () => void openSettings() },
  ])
}

interface Tracking {
  authorized: unknown
  unavailable: unknown
  requestAppTrackingPermission(): Promise<unknown>
}
interface Consent {
  getUserSessionData(): Promise<string | undefined>
}

/**
 * Calls a function of an optional extension once. Returns `undefined` until it has finished, and `null` if it fails or is
 * missing.
 */
function useAnswer<Answer>(ask?: () => Promise<Answer>): Answer | null | undefined {
  const [answer, setAnswer] = useState<Answer | null | undefined>(ask ? undefined : null)
  useOnce(() =>
    ask?.().then(
      given => setAnswer(given ?? null),
      () => setAnswer(null),
    ),
  )
  return answer
}

/**
 * On Android 12, asks for the customer's position before the page does. The web view asks only for the exact position, and this
 * version may ignore that. On others, the page asks when it needs the position: after two refusals, Android never asks again.
 */
export function usePlacePermission(isWanted = false) {
  const isAsked = isWanted && platform.os === 'android' && [31, 32].includes(platform.version)
  return { isLoading: useAnswer(isAsked ? () => requestPermissions(locationPermission()) : undefined) === undefined }
}

/** If `isWanted`, asks the customer whether the page may track them. Returns the answer as a parameter for the page's address. */
export function useTracking(isWanted: boolean) {
  const tracking = isWanted && platform.os === 'ios' ? getExtension<Tracking & object>('tarvik.att') : undefined
  const status = useAnswer(tracking && (() => tracking.requestAppTrackingPermission()))
  const isAuthorized = tracking && (status === tracking.authorized || status === tracking.unavailable)
  return { isLoading: status === undefined, parameter: tracking && `appTrackingAuthorized=${Boolean(isAuthorized)}` }
}

/** Returns the customer's choices about cookies and tracking, so that pages don't ask for them again. */
export function useConsent() {
  const consent = getExtension<Consent & object>('tarvik.usercentrics')
  const session = useAnswer(consent && (() => consent.getUserSessionData()))
  return { isLoading: session === undefined, session: session ?? undefined }
}
