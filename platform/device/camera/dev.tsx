import { addControl } from '@app/device/dev'
import { type ReactElement, useEffect, useImperativeHandle, useRef } from 'react'
import { View } from 'react-native'
import type { CameraViewProps, Photo } from './types'

export type { Camera, CameraViewProps, Photo } from './types'

/** `read`: a code comes into view of every active camera. `photo`: what the next picture shows; null fails. */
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
