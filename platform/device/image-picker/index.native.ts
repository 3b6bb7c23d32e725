import { openSystemSheet } from '@app/device/modal/systemSheet'
import * as Picker from 'expo-image-picker'
import type { LostPicture, Picked, PickImage, PickOptions } from './dev'
import { shrink } from './shrink'

export type { PickAnswer, Picked, PickImage, PickOptions } from './dev'

/** Scales the picture down, because the picker returns the original, which often has several megabytes. */
async function smaller(chosen: Picker.ImagePickerAsset, options: PickOptions): Promise<Picked> {
  const fileName = `${(chosen.fileName ?? 'picture').replace(/\.[^.]*$/, '')}.jpg`
  return { ...(await shrink(chosen, options)), fileName, type: 'image/jpeg' }
}

export const pickImage: PickImage = async (from, options) => {
  try {
    if (from === 'camera' && !(await Picker.requestCameraPermissionsAsync()).granted) return { errorCode: 'permission' }
    const launch = from === 'camera' ? Picker.launchCameraAsync : Picker.launchImageLibraryAsync
    const result = await openSystemSheet(() => launch({ mediaTypes: ['images'], allowsEditing: options.allowsEditing }))
    if (result.canceled) return { didCancel: true }
    return { assets: [await smaller(result.assets[0], options)] }
  } catch {
    return { errorCode: 'others' }
  }
}

export const lostPicture: LostPicture = async options => {
  const result = await Picker.getPendingResultAsync()
  return result && 'assets' in result && result.assets ? smaller(result.assets[0]!, options) : undefined
}
