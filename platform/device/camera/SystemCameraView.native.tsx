import { within } from '@app/device/within'
import { type BarcodeType, type CameraRatio, CameraView as SystemCamera } from 'expo-camera'
import { manipulateAsync, SaveFormat } from 'expo-image-manipulator'
import { type ReactElement, useImperativeHandle, useRef } from 'react'
import { View } from 'react-native'
import type { Camera, CameraViewProps } from './dev'

/** The back camera. The permission is the caller's to ask for. */
export function SystemCameraView(props: CameraViewProps): ReactElement {
  const camera = useRef<SystemCamera>(null)
  const latest = useRef(props)
  latest.current = props
  useImperativeHandle(props.ref, () => ({ takePicture: options => takePicture(camera.current, options) }))

  const scanner = props.onCode && {
    barcodeScannerSettings: { barcodeTypes: (props.codeTypes?.length ? props.codeTypes : ['qr']) as BarcodeType[] },
    onBarcodeScanned: ({ data }: { data: string }) => latest.current.onCode?.(data),
  }
  return (
    <View style={[{ overflow: 'hidden' }, props.style]}>
      {props.active && (
        <SystemCamera
          ref={camera}
          facing="back"
          ratio={props.ratio as CameraRatio}
          onCameraReady={props.onReady}
          onMountError={({ message }) => props.onError?.(new Error(message))}
          style={{ flex: 1 }}
          {...scanner}
        />
      )}
    </View>
  )
}

/** A slow phone needs some seconds. Android never answers when the camera goes in that very moment. */
const TIME_LIMIT_MS = 15_000

async function takePicture(
  camera: SystemCamera | null,
  { quality, width }: Parameters<Camera['takePicture']>[0],
): ReturnType<Camera['takePicture']> {
  if (!camera) throw new Error('The camera is not active')
  const taken = await within(TIME_LIMIT_MS, camera.takePictureAsync({ exif: true, imageType: 'jpg' }))
  // Drawn anew, the picture is upright whatever the phone's lens had noted.
  const smaller = taken.width > width ? [{ resize: { width } }] : []
  const saved = await manipulateAsync(taken.uri, smaller, { format: SaveFormat.JPEG, compress: quality, base64: true })
  return {
    uri: saved.uri,
    base64: saved.base64 ?? '',
    width: saved.width,
    height: saved.height,
    exif: { ...taken.exif, Orientation: 1 },
  }
}
