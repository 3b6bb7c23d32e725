import { showActionSheet } from '@app/device/action-sheet'
import { showAlert } from '@app/device/alert'
import { pickImage } from '@app/device/image-picker'
import { t } from '../texts'

const sources = ['camera', 'library'] as const
const options = { allowsEditing: true, base64: true, maxWidth: 500, maxHeight: 500 }

/** Lets the customer take or choose a picture; its JPEG as base64, or nothing when he did not get to one. */
export async function pickProfileImage(): Promise<string | undefined> {
  const entries = [
    t('imagePicker.takePhotoButtonTitle'),
    t('imagePicker.chooseFromLibraryButtonTitle'),
    t('imagePicker.cancelButtonTitle'),
  ]
  const source = sources[await showActionSheet(entries, sources.length)]
  if (!source) return undefined
  const answer = await pickImage(source, options)
  if ('didCancel' in answer) return undefined
  if ('errorCode' in answer && answer.errorCode === 'permission') {
    showAlert(t('imagePicker.permissionDenied.title'), t('imagePicker.permissionDenied.text'))
    return undefined
  }
  const image = 'assets' in answer ? answer.assets[0]?.base64 : undefined
  if (!image) showAlert(t('imagePicker.alertErrorTitle'), t('imagePicker.alertErrorMessage'))
  return image || undefined
}
