import { showActionSheet } from '@app/device/action-sheet'
import { showAlert } from '@app/device/alert'
import { type Picked, type PickOptions, pickImage } from '@app/device/image-picker'

type Notice = [title: string, text: string]

interface FailureTexts {
  denied: Notice
  failed: Notice
}

/**
 * Lets the customer take or choose a picture. Returns undefined if they cancel. If it fails, shows an alert and returns
 * undefined.
 */
export async function pickFrom(
  source: 'camera' | 'library',
  options: PickOptions,
  { denied, failed }: FailureTexts,
): Promise<Picked | undefined> {
  const answer = await pickImage(source, options)
  if ('didCancel' in answer) return undefined
  const picture = 'assets' in answer ? answer.assets[0] : undefined
  if (picture && (picture.base64 || !options.base64)) return picture
  showAlert(...('errorCode' in answer && answer.errorCode === 'permission' ? denied : failed))
  return undefined
}

interface PickerTexts extends FailureTexts {
  choices: [camera: string, library: string, cancel: string]
}

/** Lets the customer choose between camera and picture library, then opens it. */
export async function pickPicture(options: PickOptions, { choices, ...texts }: PickerTexts): Promise<Picked | undefined> {
  const source = (['camera', 'library'] as const)[await showActionSheet(choices, 2)]
  return source && pickFrom(source, options, texts)
}
