import { openSystemSheet } from '@app/device/modal/systemSheet'
import { Directory, File, Paths } from 'expo-file-system'
import * as Picker from 'expo-image-picker'
import type { LostPicture, Picked, PickImage, PickOptions } from './dev'
import { shrink } from './shrink'

export type { PickAnswer, Picked, PickImage, PickOptions } from './dev'

/** Scales the picture down, because the picker returns the original, which often has several megabytes. */
async function smaller(uri: string, options: PickOptions, name = 'picture'): Promise<Picked> {
  const { maxWidth, maxHeight, quality } = options
  const { base64, ...picture } = await shrink(uri, { maxWidth, maxHeight }, quality)
  const fileName = `${name.replace(/\.[^.]*$/, '')}.jpg`
  return { ...picture, ...(options.base64 && { base64 }), fileName, type: 'image/jpeg' }
}

export const pickImage: PickImage = async (from, options) => {
  try {
    if (from === 'camera' && !(await Picker.requestCameraPermissionsAsync()).granted) return { errorCode: 'permission' }
    const launch = from === 'camera' ? Picker.launchCameraAsync : Picker.launchImageLibraryAsync
    const result = await openSystemSheet(() => launch({ mediaTypes: ['images'], allowsEditing: options.allowsEditing }))
    if (result.canceled) return { didCancel: true }
    const [{ uri, fileName }] = result.assets
    return { assets: [await smaller(uri, options, fileName ?? undefined)] }
  } catch {
    return { errorCode: 'others' }
  }
}

/**
 * Looks for the photo in the picker's folder. The package's `getPendingResultAsync` doesn't find it, because Android ends apps
 * without letting the package store its state.
 */
export const lostPicture: LostPicture = async options => {
  const folder = new Directory(Paths.cache, 'ImagePicker')
  const found = folder.exists ? folder.list() : []
  // If the customer has taken no photo, the file for it is empty.
  const photos = found.filter(file => file instanceof File).filter(({ size }) => size > 0)
  const last = photos.sort((a, b) => (b.modificationTime ?? 0) - (a.modificationTime ?? 0))[0]
  return last && smaller(last.uri, options)
}
