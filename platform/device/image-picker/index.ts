import { chooseFile } from '@app/device/files/chooseFile'
import type { LostPicture, Picked, PickImage, PickOptions } from './dev'

export type { PickAnswer, Picked, PickImage, PickOptions } from './dev'

export const pickImage: PickImage = async (from, options) => {
  const file = await chooseFile('image/*', from === 'camera')
  if (!file) return { didCancel: true }
  try {
    const fileName = `${file.name.replace(/\.[^.]*$/, '')}.jpg`
    return { assets: [{ ...(await shrink(file, options)), fileName, type: 'image/jpeg' }] }
  } catch {
    return { errorCode: 'others' }
  }
}

export const lostPicture: LostPicture = async () => undefined

/** Scales the picture down in a worker, so that the page stays responsive. */
async function shrink(file: File, options: PickOptions): Promise<Omit<Picked, 'fileName' | 'type'>> {
  const worker = new Worker(`${process.env.EXPO_BASE_URL}/picture-shrinker.js`)
  try {
    const answer = await new Promise<{ file: Blob; width: number; height: number; base64?: string } | null>((resolve, reject) => {
      worker.onmessage = ({ data }) => resolve(data)
      worker.onerror = () => reject(new Error('The picture could not be resized'))
      worker.postMessage({ file, ...options })
    })
    if (!answer) throw new Error('The file is not a picture')
    const { file: smaller, ...picture } = answer
    return { ...picture, uri: URL.createObjectURL(smaller), fileSize: smaller.size }
  } finally {
    worker.terminate()
  }
}
