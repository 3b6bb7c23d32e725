import { showActionSheet } from '@app/device/action-sheet'
import { showAlert } from '@app/device/alert'
import { pickImage } from '@app/device/image-picker'
import { PERMISSIONS, RESULTS, request } from '@app/device/permissions'
import { platform } from '@app/device/platform'
import { Button, bindStyle, Caption, Divider, FormGroup, ScrollView, Text, View } from '@app/kit'
import { useState } from 'react'
import { VrelButton } from 'tarvik.vrelmont/app/buttons/VrelButton'
import { VrelIcon } from 'tarvik.vrelmont/app/buttons/VrelIcon'
import { FastImage } from 'tarvik.vrelmont/app/pictures/FastImage'
import { useBusy } from 'tarvik.vrelmont/app/requests/oneAtATime'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { ext } from '../names'
import { t } from '../texts'
import { isAllowedFileSize } from './itemSize'

interface ImageInputProps {
  onInputChange: (images: string[]) => void
  initialImages?: string[]
  placeHolderText?: string
  description?: string
  limit?: number
  /** MB; -1: none. */
  sizeLimit?: number
}

const alertNoPermission = () => showAlert(t('imagePicker.permissionDenied.title'), t('imagePicker.permissionDenied.text'))
const alertError = () => showAlert(t('imageInput.errorTitle'), t('imageInput.errorMessage'))

const mayUseCamera = async () => platform.os !== 'android' || (await request(PERMISSIONS.ANDROID.CAMERA!)) === RESULTS.GRANTED

/** Photos from the camera or the library, as texts; nothing when none was added. */
async function selectImages(sizeLimit: number): Promise<string[]> {
  const choices = ['takePhotoButtonTitle', 'chooseFromLibraryButtonTitle', 'cancelButtonTitle'] as const
  const source = (['camera', 'library'] as const)[
    await showActionSheet(
      choices.map(name => t(`imagePicker.${name}`)),
      2,
    )
  ]
  if (!source) return []
  if (source === 'camera' && !(await mayUseCamera())) {
    alertNoPermission()
    return []
  }
  const answer = await pickImage(source, { maxWidth: 1024, maxHeight: 1024, base64: true })
  if ('didCancel' in answer) return []
  if ('errorCode' in answer) {
    console.warn('Error occurred while selecting an image: ', answer.errorCode)
    if (answer.errorCode === 'permission') alertNoPermission()
    else alertError()
    return []
  }
  const { assets } = answer
  if (!assets.every(({ fileSize }) => isAllowedFileSize(fileSize, sizeLimit))) {
    showAlert(t('imageInput.largeFileTitle'), t('imageInput.largeFileMessage', { sizeLimit }))
    return []
  }
  if (!assets.every(({ base64 }) => base64)) {
    alertError()
    return []
  }
  return assets.map(({ base64 }) => `data:image/jpeg;base64,${base64}`)
}

/** A field for photos. */
export const ImageInput = bindStyle(ext('ImageInput'))((props: ImageInputProps) => {
  const { onInputChange, initialImages, placeHolderText = '', limit = 10, sizeLimit = 1 } = props
  const [images, setImages] = useState<string[]>(Array.isArray(initialImages) ? initialImages : [])
  const { run } = useBusy()
  function change(changed: string[]) {
    setImages(changed)
    onInputChange(changed)
  }
  async function add() {
    const added = await selectImages(sizeLimit).catch(() => {
      alertError()
      return []
    })
    if (added.length) change([...images, ...added])
  }
  return (
    <>
      <FormGroup>
        <Caption>{placeHolderText}</Caption>
      </FormGroup>
      <View styleName="vertical h-center md-gutter">
        {Boolean(props.description) && <VrelHtml html={props.description!} />}
        <ScrollView horizontal style={{ flexGrow: 0 }}>
          {images.map((image, index) => (
            <View key={`${index}${image.length}`} styleName="vertical h-center sm-gutter">
              <FastImage source={{ uri: image }} skipTransform style={{ width: 300, height: 375 }} />
              <Button
                testID={`imageInput.remove.${index}`}
                styleName="clear"
                accessibilityLabel={t('accessibility.remove')}
                onPress={() => change(images.toSpliced(index, 1))}
              >
                <VrelIcon iconName="close" defaultIcon="close" />
              </Button>
            </View>
          ))}
        </ScrollView>
        {images.length >= limit ? (
          <Text styleName="h-center">{t('formScreen.maxPhotosButtonText', { count: limit, limit })}</Text>
        ) : (
          <VrelButton testID="imageInput.add" onPress={() => run(add)}>
            {t(images.length ? 'formScreen.addMorePhotosButtonText' : 'formScreen.addPhotoButtonText')}
          </VrelButton>
        )}
      </View>
      <Divider styleName="line" />
    </>
  )
})
