import { shrink } from '@app/device/image-picker/shrink'
import { withTimeout } from '@app/device/with-timeout'
import { type BarcodeScanningResult, type BarcodeType, type CameraRatio, CameraView as SystemCamera } from 'expo-camera'
import { type ReactElement, useImperativeHandle, useRef } from 'react'
import { View } from 'react-native'
import type { Camera, CameraViewProps } from './dev'

/** Shows the picture of the back camera. Request the permission before rendering it. */
export function SystemCameraView(props: CameraViewProps): ReactElement {
  const camera = useRef<SystemCamera>(null)
  const latest = useRef(props)
  latest.current = props
  useImperativeHandle(props.ref, () => ({ takePicture: options => takePicture(camera.current, options) }))

  const scanner = props.onCode && {
    barcodeScannerSettings: { barcodeTypes: (props.codeTypes?.length ? props.codeTypes : ['qr']) as BarcodeType[] },
    // On Android, `data` is shortened for some codes, such as phone numbers. iPhones have no `raw`.
    onBarcodeScanned: ({ data, raw }: BarcodeScanningResult) => latest.current.onCode?.(raw ?? data),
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

/** Time limit for taking a picture. If the camera closes first, Android never reports a result. */
const TIME_LIMIT_MS = 15_000

async function takePicture(
  camera: SystemCamera | null,
  { quality, width }: Parameters<Camera['takePicture']>[0],
): ReturnType<Camera['takePicture']> {
  if (!camera) throw new Error('The camera is not active')
  // Without `skipProcessing`, Android decodes the photo in full size, which fails if the memory is short.
  const options = { exif: true, imageType: 'jpg', skipProcessing: true } as const
  const taken = await withTimeout(TIME_LIMIT_MS, camera.takePictureAsync(options))
  const { fileSize, ...photo } = await shrink(taken.uri, { maxWidth: width }, quality)
  return { ...photo, exif: { ...taken.exif, Orientation: 1 } }
}
