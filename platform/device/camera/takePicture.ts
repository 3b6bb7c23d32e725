import { platform } from '@app/device/platform'
import type { CameraView } from 'expo-camera'
import { manipulateAsync, SaveFormat } from 'expo-image-manipulator'
import type { Camera } from './types'

export async function takePicture(
  camera: CameraView | null,
  { quality, width }: Parameters<Camera['takePicture']>[0],
): ReturnType<Camera['takePicture']> {
  if (!camera) throw new Error('The camera is not active')
  const taken = await camera.takePictureAsync({ exif: true, imageType: 'jpg' })
  // Drawn anew, the picture is upright whatever the phone's lens had noted.
  const smaller = taken.width > width ? [{ resize: { width } }] : []
  const saved = await manipulateAsync(taken.uri, smaller, { format: SaveFormat.JPEG, compress: quality, base64: true })
  return {
    uri: saved.uri,
    base64: saved.base64 ?? '',
    width: saved.width,
    height: saved.height,
    // Browsers tell about the camera instead, its id included.
    exif: { ...(!platform.browser && taken.exif), Orientation: 1 },
  }
}
