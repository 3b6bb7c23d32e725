import * as Picker from 'expo-image-picker'
import type { PickImage } from './dev'
import { shrink } from './shrink'

export type { PickAnswer, Picked, PickImage, PickOptions } from './dev'

export const pickImage: PickImage = async (from, options) => {
  try {
    if (from === 'camera' && !(await Picker.requestCameraPermissionsAsync()).granted) return { errorCode: 'permission' }
    const launch = from === 'camera' ? Picker.launchCameraAsync : Picker.launchImageLibraryAsync
    const result = await launch({ mediaTypes: ['images'], allowsEditing: options.allowsEditing })
    if (result.canceled) return { didCancel: true }
    const [chosen] = result.assets
    const fileName = `${(chosen.fileName ?? 'picture').replace(/\.[^.]*$/, '')}.jpg`
    // The picker hands over the picture as the camera took it, often of several megabytes.
    return { assets: [{ ...(await shrink(chosen, options)), fileName, type: 'image/jpeg' }] }
  } catch {
    return { errorCode: 'others' }
  }
}
