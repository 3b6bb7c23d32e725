import { type Camera, CameraView } from '@app/device/camera'
import { openSettings } from '@app/device/permissions'
import { bindStyle, EmptyStateView, Screen, Spinner } from '@app/kit'
import { useIsFocused } from '@react-navigation/native'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { type ReactNode, type Ref, useState } from 'react'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { logSentryError } from 'tarvik.vrelmont/app/analytics/monitoring'
import { useIsForeground } from 'tarvik.vrelmont/app/device/timing'
import { ext } from './names'
import { t } from './texts'
import { useCameraPermission } from './useCameraPermission'

interface AuthorizationProps {
  /** Called with the state of the camera permission: once at first, and again after each change. */
  onAuthorizationChanged?: (isAuthorized: boolean) => void
}

const fill = { flex: 1, alignSelf: 'stretch' } as const

interface AllowedCameraProps extends AuthorizationProps {
  children: (onError: (error: Error) => void) => ReactNode
}

/** Draws the camera, or an explanation if it isn't allowed or has failed. */
function AllowedCamera({ onAuthorizationChanged, children }: AllowedCameraProps) {
  const [hasFailed, setFailed] = useState(false)
  const permission = useCameraPermission(isAuthorized => {
    setFailed(false)
    onAuthorizationChanged?.(isAuthorized)
  })
  function tell(isFailure: boolean) {
    setFailed(isFailure)
    onAuthorizationChanged?.(!isFailure)
  }
  if (hasFailed) {
    return (
      <Screen testID="camera.failed" style={fill}>
        <LoadFailure message={t('cameraFailed')} onRetry={() => tell(false)} />
      </Screen>
    )
  }
  if (permission === 'granted') {
    return children(error => {
      logSentryError(error, `Camera Runtime Error: ${error.name}`, ext())
      tell(true)
    })
  }
  if (permission === 'checking') {
    return (
      <Screen style={fill}>
        <Spinner styleName="xl-gutter-top" />
      </Screen>
    )
  }
  return (
    <Screen testID="camera.refused" style={fill}>
      {/* Without the usual minimum height, the button is also visible in a split screen. */}
      <EmptyStateView icon="about" message={t('qrCodeScanner.emptyStateViewNoPermission')} style={{ minHeight: 0 }} />
      <VrelButton testID="camera.allow" fullWidth buttonStyle={{ borderRadius: 0 }} onPress={() => void openSettings()}>
        {t('qrCodeScanner.emptyStateViewAllowAccess')}
      </VrelButton>
    </Screen>
  )
}

/** Returns false while another screen covers this one or the app is in the background, so that the camera is turned off. */
function useIsActive(): boolean {
  const isFocused = useIsFocused()
  return useIsForeground() && isFocused
}

export interface CodeRead {
  data: string
}

interface CodeCameraProps extends AuthorizationProps {
  codeTypes?: string[]
  /** Called repeatedly while a code is in view. Callers must ignore the repetitions. */
  onCodeRead?: (code: CodeRead) => void
}

export function CodeCamera({ codeTypes, onCodeRead, onAuthorizationChanged }: CodeCameraProps) {
  const isActive = useIsActive()
  return (
    <AllowedCamera onAuthorizationChanged={onAuthorizationChanged}>
      {onError => (
        <CameraView
          active={isActive}
          codeTypes={codeTypes}
          onCode={data => onCodeRead?.({ data })}
          onError={onError}
          style={fill}
        />
      )}
    </AllowedCamera>
  )
}

interface PhotoCameraProps {
  /** Called once the camera is ready. Not called if the customer denies access. */
  onAuthorizationChanged?: (isAuthorized: true) => void
  /** Receives the camera's handle, which takes the pictures. */
  onRef?: Ref<Camera>
  ratio?: string
  cameraProps?: object
}

export const PhotoCamera = bindStyle(ext('VrelCamera'))<PhotoCameraProps>(props => {
  const isActive = useIsActive()
  return (
    <AllowedCamera>
      {onError => (
        <CameraView
          ref={props.onRef}
          active={isActive}
          onReady={() => props.onAuthorizationChanged?.(true)}
          ratio={props.ratio ?? '4:3'}
          onError={onError}
          style={fill}
          {...props.cameraProps}
        />
      )}
    </AllowedCamera>
  )
})
