import { addControl } from '@app/device/dev'
import { type ReactElement, type Ref, useEffect, useImperativeHandle, useRef } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'

/** A photo, which is always upright. `base64` has no "data:…" prefix. */
export type Photo = { uri: string; base64: string; width: number; height: number; exif: Record<string, unknown> }

/** Pictures wider than `width` are scaled down to it. `quality` is a number from 0 to 1. */
export type Camera = { takePicture(options: { quality: number; width: number }): Promise<Photo> }

export type CameraViewProps = {
  /** While this is false, the camera is off and the view is empty. */
  active: boolean
  /** Called repeatedly with each visible code. If missing, the camera ignores codes. */
  onCode?(text: string): void
  /** By default, only QR codes are read. */
  codeTypes?: string[]
  onReady?(): void
  onError?(error: Error): void
  ratio?: string
  style?: StyleProp<ViewStyle>
  ref?: Ref<Camera>
}

/** For tests. `read` shows a code to all active cameras. `photo` is the next photo. If it is null, taking a photo fails. */
type CameraControl = { read(text: string): void; photo: Photo | null }

declare module '@app/device/dev' {
  interface Dev {
    camera: CameraControl
  }
}

const shown = new Set<{ current: CameraViewProps }>()

const control = addControl('camera', () => ({
  read(text) {
    for (const { current } of [...shown]) if (current.active) current.onCode?.(text)
  },
  photo: { uri: 'file:///photo.jpg', base64: 'AAAA', width: 3, height: 4, exif: { Orientation: 1 } },
}))

export function CameraView(props: CameraViewProps): ReactElement {
  const latest = useRef(props)
  latest.current = props
  useImperativeHandle(props.ref, () => ({
    async takePicture() {
      if (!control.photo) throw new Error('The camera is not active')
      return control.photo
    },
  }))
  useEffect(() => {
    shown.add(latest)
    return () => void shown.delete(latest)
  }, [])
  useEffect(() => {
    if (props.active) latest.current.onReady?.()
  }, [props.active])
  return <View testID="camera" style={props.style} />
}
