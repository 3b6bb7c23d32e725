import { showAlert } from '@app/device/alert'
import { Button, bindStyle, Caption, Divider, FormGroup, ScrollView, Text, View, variable } from '@app/kit'
import { useRef } from 'react'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'
import { pickPicture } from 'tarvik.core-ui/app/pictures/pickPicture'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { ext } from '../names'
import { t } from '../texts'
import { isAllowedFileSize } from './itemSize'
import { useFilePicker } from './useFilePicker'

interface ImageInputProps {
  onInputChange: (images: string[]) => void
  initialImages?: string[]
  placeHolderText?: string
  description?: string
  limit?: number
  /** In MB. -1 means no limit. */
  sizeLimit?: number
  /** The key of the form's values: see `useTyped`. */
  keptAs?: string
}

const failure = (): [string, string] => [t('imageInput.errorTitle'), t('imageInput.errorMessage')]

/** Lets the customer take or choose a photo. Returns it as base64, or undefined if there is none. */
async function takePhoto(sizeLimit: number): Promise<string | undefined> {
  const photo = await pickPicture(
    { maxWidth: 1024, maxHeight: 1024, base64: true },
    {
      choices: [
        t('imagePicker.takePhotoButtonTitle'),
        t('imagePicker.chooseFromLibraryButtonTitle'),
        t('imagePicker.cancelButtonTitle'),
      ],
      denied: [t('imagePicker.permissionDenied.title'), t('imagePicker.permissionDenied.text')],
      failed: failure(),
    },
  )
  if (!photo) return undefined
  if (isAllowedFileSize(photo.fileSize, sizeLimit)) return `data:image/jpeg;base64,${photo.base64}`
  showAlert(t('imageInput.largeFileTitle'), t('imageInput.largeFileMessage', { sizeLimit }))
  return undefined
}

export const ImageInput = bindStyle(ext('ImageInput'))<ImageInputProps>(props => {
  const { onInputChange, placeHolderText = '', limit = 10, sizeLimit = 1 } = props
  const images = Array.isArray(props.initialImages) ? props.initialImages : []
  const latest = useRef(images)
  latest.current = images
  const { isCopying, pick } = useFilePicker(props.keptAs)
  const choose = () => takePhoto(sizeLimit).catch(() => void showAlert(...failure()))
  const add = (image: string) => onInputChange([...latest.current, image])
  return (
    <>
      <FormGroup>
        <Caption>{placeHolderText}</Caption>
      </FormGroup>
      <View styleName="vertical h-center md-gutter-vertical">
        {Boolean(props.description) && <VrelHtml html={props.description!} containerStyle={{ alignSelf: 'stretch' }} />}
        <ScrollView horizontal style={{ flexGrow: 0 }}>
          {images.map((image, index) => (
            <View key={`${index}${image.length}`} styleName="vertical h-center sm-gutter">
              <FastImage source={{ uri: image }} skipTransform style={{ width: 300, height: 375 }} />
              <Button
                testID={`imageInput.remove.${index}`}
                styleName="clear"
                accessibilityLabel={t('accessibility.remove')}
                onPress={() => onInputChange(images.filter((_, at) => at !== index))}
              >
                <VrelIcon iconName="close" defaultIcon="close" color={variable('featuredColor')} />
              </Button>
            </View>
          ))}
        </ScrollView>
        {images.length >= limit ? (
          <Text styleName="h-center">{t('formScreen.maxPhotosButtonText', { count: limit, limit })}</Text>
        ) : (
          <VrelButton testID="imageInput.add" loading={isCopying} onPress={() => pick(choose, add)}>
            {t(images.length ? 'formScreen.addMorePhotosButtonText' : 'formScreen.addPhotoButtonText')}
          </VrelButton>
        )}
      </View>
      <Divider styleName="line" />
    </>
  )
})
