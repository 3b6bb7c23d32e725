import { showActionSheet } from '@app/device/action-sheet'
import { showAlert } from '@app/device/alert'
import { pickImage } from '@app/device/image-picker'
import { copyStatics } from '@app/framework'
import type { Dispatch } from '@app/resources'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { type ComponentType, useState } from 'react'
import { updateProfile } from '../state/actions'
import { getUser } from '../state/selectors'
import { t } from '../texts'

const sources = ['camera', 'library'] as const
const pictureOptions = { allowsEditing: true, base64: true, maxWidth: 500, maxHeight: 500 }

/** Lets the customer take or choose a picture; its JPEG as base64, or nothing when he did not get to one. */
async function pickProfileImage(): Promise<string | undefined> {
  const entries = [
    t('imagePicker.takePhotoButtonTitle'),
    t('imagePicker.chooseFromLibraryButtonTitle'),
    t('imagePicker.cancelButtonTitle'),
  ]
  const source = sources[await showActionSheet(entries, sources.length)]
  if (!source) return undefined
  const answer = await pickImage(source, pictureOptions)
  if ('didCancel' in answer) return undefined
  if ('errorCode' in answer && answer.errorCode === 'permission') {
    showAlert(t('imagePicker.permissionDenied.title'), t('imagePicker.permissionDenied.text'))
    return undefined
  }
  const image = 'assets' in answer ? answer.assets[0]?.base64 : undefined
  if (!image) showAlert(t('imagePicker.alertErrorTitle'), t('imagePicker.alertErrorMessage'))
  return image || undefined
}

/** A picture that waits for the screen's own "save". */
interface UpdatedImage {
  uri: string
  /** Base64 */
  data: string
}

const sendImage = (image: string) => (dispatch: Dispatch, getState: () => any) =>
  dispatch(updateProfile({ image }, getUser(getState())))

/** `change(true)` sends the new picture at once, `change(false)` keeps it in `updatedImage`. */
export function useProfileImage() {
  const dispatch = useDispatch()
  const [updatedImage, setUpdatedImage] = useState<UpdatedImage>()
  const [photoChangeAnimating, setAnimating] = useState(false)

  async function change(uploadNow?: unknown) {
    if (uploadNow) setAnimating(true)
    try {
      const image = await pickProfileImage()
      if (image && uploadNow) await dispatch(sendImage(image))
      else if (image) setUpdatedImage({ uri: `data:image/jpeg;base64,${image}`, data: image })
    } catch {
      showAlert(t('errorTitles.unexpectedError'), t('errorMessages.unexpectedError'))
    }
    setAnimating(false)
  }
  return { updatedImage, photoChangeAnimating, change, forget: () => setUpdatedImage(undefined) }
}

interface SheetOptions {
  options: string[]
  cancelButtonIndex: number
}

const showActionSheetWithOptions = ({ options, cancelButtonIndex }: SheetOptions, onChoice: (index?: number) => void) =>
  void showActionSheet(options, cancelButtonIndex).then(onChoice)

/** Lets the customer change his profile picture: the component gets the handler under `propName`. */
export function withChangeProfileImage(Component: ComponentType<any>, propName = 'onPress'): ComponentType<any> {
  return copyStatics(Component, function WithChangeProfileImage(props: object) {
    const { change, forget, ...image } = useProfileImage()
    const own = { ...image, user: useSelector(getUser), updateProfile, showActionSheetWithOptions, [propName]: change }
    return <Component {...props} {...own} />
  })
}
