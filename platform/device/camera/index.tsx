import { type BarcodeType, type CameraRatio, CameraView as SystemCamera } from 'expo-camera'
import { type ComponentType, type ReactElement, useImperativeHandle, useRef } from 'react'
import { View } from 'react-native'
import { prepareDecoder } from './decoder'
import { takePicture } from './takePicture'
import type { CameraViewProps } from './types'

export type { Camera, CameraViewProps, Photo } from './types'

const CodeField: ComponentType<{ onCode(text: string): void }> | null = process.env.EXPO_PUBLIC_DEV
  ? require('./CodeField').CodeField
  : null

/** The back camera. The permission is the caller's to ask for. */
export function CameraView(props: CameraViewProps): ReactElement {
  const camera = useRef<SystemCamera>(null)
  const latest = useRef(props)
  latest.current = props
  useImperativeHandle(props.ref, () => ({ takePicture: options => takePicture(camera.current, options) }))
  if (props.onCode) prepareDecoder()

  const scanner = props.onCode && {
    barcodeScannerSettings: { barcodeTypes: (props.codeTypes?.length ? props.codeTypes : ['qr']) as BarcodeType[] },
    // In the browser the scanner keeps the first handler it is given.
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
      {CodeField && props.active && props.onCode && <CodeField onCode={props.onCode} />}
    </View>
  )
}
