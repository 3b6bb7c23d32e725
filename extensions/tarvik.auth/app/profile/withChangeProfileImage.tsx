import { showActionSheet } from '@app/device/action-sheet'
import { lostPicture } from '@app/device/image-picker'
import { copyStatics } from '@app/framework'
import type { AnyComponent } from '@app/kit'
import type { Thunk } from '@app/resources'
import { getUser } from 'brivola.application/app/customer/selectors'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useState } from 'react'
import { pickPicture } from 'tarvik.core-ui/app/pictures/pickPicture'
import { alertFailure } from '../errorTexts'
import { t } from '../texts'
import { clearPhotos, markPicking } from './lostPicture'
import { updateProfile } from './updateProfile'

const pictureOptions = { allowsEditing: true, base64: true, maxWidth: 500, maxHeight: 500 }

const pickProfileImage = () =>
  pickPicture(pictureOptions, {
    choices: [
      t('imagePicker.takePhotoButtonTitle'),
      t('imagePicker.chooseFromLibraryButtonTitle'),
      t('imagePicker.cancelButtonTitle'),
    ],
    denied: [t('imagePicker.permissionDenied.title'), t('imagePicker.permissionDenied.text')],
    failed: [t('imagePicker.alertErrorTitle'), t('imagePicker.alertErrorMessage')],
  })

/** A new picture that is sent only when the customer saves the whole form. */
interface UpdatedImage {
  uri: string
  /** Base64 */
  data: string
}

/** Android can close the app while customers choose a picture. Sends that picture. */
export const sendLostPicture = (): Thunk<Promise<void>> => async dispatch => {
  const image = (await lostPicture(pictureOptions))?.base64
  await clearPhotos()
  if (image) await dispatch(updateProfile({ image }))
}

/** `change(true)` sends the new picture at once, `change(false)` keeps it in `updatedImage`. */
export function useProfileImage() {
  const dispatch = useDispatch()
  const [updatedImage, setUpdatedImage] = useState<UpdatedImage>()
  const [photoChangeAnimating, setAnimating] = useState(false)

  async function change(uploadNow?: unknown) {
    if (uploadNow) {
      setAnimating(true)
      markPicking(true)
    }
    try {
      const image = (await pickProfileImage())?.base64
      if (image && uploadNow) await dispatch(updateProfile({ image }))
      else if (image) setUpdatedImage({ uri: `data:image/jpeg;base64,${image}`, data: image })
    } catch (error) {
      alertFailure(error)
    }
    setAnimating(false)
    if (uploadNow) markPicking(false)
  }
  return { updatedImage, photoChangeAnimating, change, forget: () => setUpdatedImage(undefined) }
}

interface SheetOptions {
  options: string[]
  cancelButtonIndex: number
}

const showActionSheetWithOptions = ({ options, cancelButtonIndex }: SheetOptions, onChoice: (index?: number) => void) =>
  void showActionSheet(options, cancelButtonIndex).then(onChoice)

/** Lets customers change their profile picture. The component gets the handler as the prop `propName`. */
export function withChangeProfileImage(Component: AnyComponent, propName = 'onPress'): AnyComponent {
  return copyStatics(Component, function WithChangeProfileImage(props: object) {
    const { change, forget, ...image } = useProfileImage()
    const added = { ...image, user: useSelector(getUser), updateProfile, showActionSheetWithOptions, [propName]: change }
    return <Component {...props} {...added} />
  })
}
