import { manipulateAsync, SaveFormat } from 'expo-image-manipulator'
import * as Picker from 'expo-image-picker'
import type { Picked, PickImage, PickOptions } from './dev'

export type { PickAnswer, Picked, PickImage, PickOptions } from './dev'

export const pickImage: PickImage = async (from, options) => {
  try {
    if (from === 'camera' && !(await Picker.requestCameraPermissionsAsync()).granted) return { errorCode: 'permission' }
    const launch = from === 'camera' ? Picker.launchCameraAsync : Picker.launchImageLibraryAsync
    const result = await launch({ mediaTypes: ['images'], allowsEditing: options.allowsEditing })
    if (result.canceled) return { didCancel: true }
    return { assets: [await resize(result.assets[0], options)] }
  } catch {
    return { errorCode: 'others' }
  }
}

/** The picker hands over the picture as the camera took it, often of several megabytes. */
async function resize(asset: Picker.ImagePickerAsset, options: PickOptions): Promise<Picked> {
  const scale = Math.min(options.maxWidth / asset.width, options.maxHeight / asset.height)
  const smaller = { resize: { width: Math.round(asset.width * scale), height: Math.round(asset.height * scale) } }
  const format = { format: SaveFormat.JPEG, compress: options.quality, base64: true }
  const saved = await manipulateAsync(asset.uri, scale < 1 ? [smaller] : [], format)
  const base64 = saved.base64 ?? ''
  return {
    uri: saved.uri,
    width: saved.width,
    height: saved.height,
    fileName: `${(asset.fileName ?? 'picture').replace(/\.[^.]*$/, '')}.jpg`,
    type: 'image/jpeg',
    fileSize: Math.floor((base64.replace(/=+$/, '').length * 3) / 4),
    ...(options.base64 && { base64 }),
  }
}
