import { type ComponentType, type ReactElement, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react'
import { View } from 'react-native'
import type { CameraViewProps, Photo } from './dev'
import { readCodes } from './readCodes'

const CodeField: ComponentType<{ onCode(text: string): void }> | null = process.env.EXPO_PUBLIC_DEV
  ? require('./CodeField').CodeField
  : null

const sizes = { code: { width: 1280, height: 720 }, photo: { width: 2500, height: 1875 } }

async function openStream(purpose: keyof typeof sizes): Promise<MediaStream> {
  const { width, height } = sizes[purpose]
  return navigator.mediaDevices.getUserMedia({
    video: { facingMode: 'environment', width: { ideal: width }, height: { ideal: height } },
  })
}

const close = (stream: MediaStream) => {
  for (const track of stream.getTracks()) track.stop()
}

/**
 * Opens the camera while `active` is true. If the view unmounts while the camera is still opening, the camera is closed again.
 */
function useStream(video: { current: HTMLVideoElement | null }, props: CameraViewProps) {
  const reportReady = useEffectEvent(() => props.onReady?.())
  const reportCode = useEffectEvent((text: string) => props.onCode?.(text))
  const reportError = useEffectEvent((error: Error) => props.onError?.(error))
  const isReading = Boolean(props.onCode)
  const codeTypes = props.codeTypes?.join() ?? ''
  useEffect(() => {
    const element = video.current
    if (!props.active || !element) return undefined
    let isClosed = false
    let stream: MediaStream | undefined
    let stopReading: (() => void) | undefined
    openStream(isReading ? 'code' : 'photo').then(
      async opened => {
        if (isClosed) return close(opened)
        stream = opened
        element.srcObject = opened
        await element.play().catch(() => undefined)
        if (isClosed) return
        reportReady()
        if (isReading) stopReading = readCodes(element, codeTypes.split(',').filter(Boolean), text => reportCode(text))
      },
      error => {
        const isTyped = CodeField && isReading && error.name === 'NotFoundError'
        if (!isClosed && !isTyped) reportError(error)
      },
    )
    return () => {
      isClosed = true
      stopReading?.()
      if (stream) close(stream)
      element.srcObject = null
    }
  }, [video, props.active, isReading, codeTypes])
}

/** Waits for the camera's first picture. The camera needs a moment to start when the customer returns to the screen. */
const firstPicture = (video: HTMLVideoElement) =>
  new Promise<void>((resolve, reject) => {
    video.addEventListener('loadeddata', () => resolve(), { once: true })
    setTimeout(() => reject(new Error('The camera is not active')), 5000)
  })

async function takePicture(
  video: HTMLVideoElement | null,
  { quality, width }: { quality: number; width: number },
): Promise<Photo> {
  if (!video) throw new Error('The camera is not active')
  if (!video.videoWidth) await firstPicture(video)
  const scale = Math.min(1, width / video.videoWidth)
  const canvas = document.createElement('canvas')
  canvas.width = Math.round(video.videoWidth * scale)
  canvas.height = Math.round(video.videoHeight * scale)
  canvas.getContext('2d')!.drawImage(video, 0, 0, canvas.width, canvas.height)
  const blob = await new Promise<Blob | null>(resolve => canvas.toBlob(resolve, 'image/jpeg', quality))
  if (!blob) throw new Error('The picture could not be saved')
  const address = await new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(String(reader.result))
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(blob)
  })
  const base64 = address.slice(address.indexOf(',') + 1)
  return { uri: URL.createObjectURL(blob), base64, width: canvas.width, height: canvas.height, exif: { Orientation: 1 } }
}

/** Shows the picture of the back camera, or of another one if there is none. Request the permission before rendering it. */
export function SystemCameraView(props: CameraViewProps): ReactElement {
  const video = useRef<HTMLVideoElement>(null)
  useStream(video, props)
  useImperativeHandle(props.ref, () => ({ takePicture: options => takePicture(video.current, options) }))
  return (
    <View style={[{ overflow: 'hidden', backgroundColor: '#000' }, props.style]}>
      <video ref={video} muted playsInline data-testid="camera" style={videoStyle} />
      {CodeField && props.active && props.onCode && <CodeField onCode={props.onCode} />}
    </View>
  )
}

const videoStyle = { position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'cover' } as const
