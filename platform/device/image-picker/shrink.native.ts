import { files } from '@app/device/files'
import { File } from 'expo-file-system'
import { type ImageLoadOptions, ImageManipulator, SaveFormat } from 'expo-image-manipulator'

export type Shrunk = { uri: string; width: number; height: number; fileSize: number; base64: string }

/** Browsers also use this quality by default. With 1, the file would be more than twice as large. */
const QUALITY = 0.92

/** Replaces a photo in the cache with an upright JPEG that isn't larger than `size`. */
export async function shrink(uri: string, size: ImageLoadOptions, quality = QUALITY): Promise<Shrunk> {
  try {
    return await saveCopy(uri, size, quality)
  } finally {
    await files.remove(uri)
  }
}

async function saveCopy(uri: string, size: ImageLoadOptions, quality: number): Promise<Shrunk> {
  // With the size as an option, instead of a call of `resize`, photos of many megapixels don't fill the memory.
  const context = ImageManipulator.manipulate(uri, size)
  const picture = await context.renderAsync()
  const { base64 = '', ...saved } = await picture.saveAsync({ format: SaveFormat.JPEG, compress: quality, base64: true })
  context.release()
  picture.release()
  const fileSize = Math.floor((base64.replace(/=+$/, '').length * 3) / 4)
  // If the storage is full, Android writes only a part of the file, without an error.
  if (new File(saved.uri).size < fileSize) throw new Error('The photo could not be saved')
  return { ...saved, fileSize, base64 }
}
