import { files } from '@app/device/files'
import { AsyncStorageUtils } from 'brivola.persist/app/AsyncStorageUtils'
import { getStore } from 'brivola.redux/app/store'
import { alertFailure } from '../errorTexts'

const PICKING = 'picking_profile_picture'

export const markPicking = (isOpen: boolean) =>
  isOpen ? AsyncStorageUtils.setItem(PICKING, true) : AsyncStorageUtils.removeItem(PICKING)

/** Deletes the photos and files that the customer took or chose before this start. The app's cache still contains them. */
export const clearPhotos = () => files.clearTemporary().catch(() => undefined)

/** Android may close the app while the camera is open. At the next start, this saves the photo as the profile picture. */
export async function saveLostPicture(): Promise<void> {
  if (!(await AsyncStorageUtils.getItem(PICKING))) return clearPhotos()
  await markPicking(false)
  try {
    const { sendLostPicture } = await import('./withChangeProfileImage')
    await getStore().dispatch(sendLostPicture())
  } catch (error) {
    alertFailure(error)
  }
}
