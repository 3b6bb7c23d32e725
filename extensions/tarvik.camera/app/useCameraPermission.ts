import { check, PERMISSIONS, RESULTS, request } from '@app/device/permissions'
import { platform } from '@app/device/platform'
import { kindOf } from '@app/resources'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useIsForeground } from 'tarvik.vrelmont/app/device/timing'
import { t } from './texts'

type CameraPermission = 'checking' | 'granted' | 'refused'

const permissionOf = () => (platform.os === 'ios' ? PERMISSIONS.IOS.CAMERA : PERMISSIONS.ANDROID.CAMERA)!

const rationale = () => ({
  title: t('qrCodeScanner.androidCameraPermissionTitle'),
  message: t('qrCodeScanner.androidCameraPermissionMessage'),
  buttonPositive: t('qrCodeScanner.androidCameraPermissionButtonPositive'),
  buttonNegative: t('qrCodeScanner.androidCameraPermissionButtonNegative'),
})

async function ask(isFirst: boolean, wasGranted: boolean): Promise<CameraPermission> {
  let result = await check(permissionOf())
  if (result === RESULTS.DENIED && isFirst) {
    try {
      result = await request(permissionOf(), rationale())
    } catch (error) {
      console.log('The camera permission could not be requested', kindOf(error))
    }
  }
  // Browsers may grant the permission only once. When the camera opens again, it makes the browser ask the customer.
  if (result === RESULTS.DENIED && wasGranted && platform.browser) return 'granted'
  return result === RESULTS.GRANTED || result === RESULTS.LIMITED ? 'granted' : 'refused'
}

/**
 * Asks for camera permission once, and checks it whenever the app returns to the foreground: it may have changed in the settings.
 */
export function useCameraPermission(onAuthorizationChanged?: (isAuthorized: boolean) => void): CameraPermission {
  const [permission, setPermission] = useState<CameraPermission>('checking')
  const isForeground = useIsForeground()
  const hasAsked = useRef(false)
  const askNow = useEffectEvent((isFirst: boolean) => ask(isFirst, permission === 'granted'))
  const tell = useEffectEvent((isAuthorized: boolean) => onAuthorizationChanged?.(isAuthorized))

  useEffect(() => {
    if (!isForeground) return
    const isFirst = !hasAsked.current
    hasAsked.current = true
    // The answer also counts if the customer was in another app or browser tab while the question was open.
    void askNow(isFirst).then(setPermission)
  }, [isForeground])

  useEffect(() => {
    if (permission !== 'checking') tell(permission === 'granted')
  }, [permission])
  return permission
}
