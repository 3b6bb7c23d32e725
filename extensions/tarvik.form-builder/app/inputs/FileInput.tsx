import { showAlert } from '@app/device/alert'
import { type PickedDocument, pickDocument } from '@app/device/document-picker'
import { Button, bindStyle, Caption, Divider, FormGroup, Icon, Row, Text, View } from '@app/kit'
import { kindOf } from '@app/resources'
import { useRef } from 'react'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { ext } from '../names'
import { t } from '../texts'
import { isAllowedFileSize } from './itemSize'
import { useFilePicker } from './useFilePicker'

interface FileInputProps {
  onInputChange: (files: PickedDocument[]) => void
  initialFiles?: PickedDocument[]
  placeHolderText?: string
  description?: string
  limit?: number
  /** In MB. -1 means no limit. */
  sizeLimit?: number
  fileTypes?: string[]
  /** The key of the form's values: see `useTyped`. */
  keptAs?: string
}

const LONGEST_NAME = 25
const shortened = (name = '') => (name.length > LONGEST_NAME ? `${name.slice(0, LONGEST_NAME)}...` : name)
const everyFile = ['allFiles']

export const FileInput = bindStyle(ext('FileInput'))<FileInputProps>(props => {
  const { onInputChange, placeHolderText = '', limit = 2, sizeLimit = -1, style } = props
  const files = Array.isArray(props.initialFiles) ? props.initialFiles : []
  const latest = useRef(files)
  latest.current = files
  const { isCopying, pick } = useFilePicker(props.keptAs)
  async function choose() {
    const isAllowed = (size: number) => isAllowedFileSize(size, sizeLimit)
    try {
      const file = await pickDocument(props.fileTypes ?? everyFile, isAllowed)
      if (!file || isAllowed(file.size)) return file ?? undefined
      showAlert(t('fileInput.largeFileTitle'), t('fileInput.largeFileMessage', { sizeLimit }))
    } catch (error) {
      console.warn('Error occurred while picking a file -> ', kindOf(error))
      showAlert(t('fileInput.errorTitle'), t('fileInput.errorMessage'))
    }
    return undefined
  }
  const add = (file: PickedDocument) => onInputChange([...latest.current, file])
  return (
    <>
      <FormGroup>
        <Caption>{placeHolderText}</Caption>
      </FormGroup>
      <View styleName="vertical md-gutter">
        {Boolean(props.description) && <VrelHtml html={props.description!} styleName="md-gutter-bottom" />}
        {files.map((file, index) => (
          <Row key={`${index}${file.uri}`} styleName="small">
            <Icon name="checkbox-on" />
            <Text numberOfLines={1} style={{ flex: 1, minWidth: 0, marginLeft: 12 }}>
              {shortened(file.name)}
            </Text>
            <Button
              testID={`fileInput.remove.${index}`}
              styleName="clear"
              accessibilityLabel={t('accessibility.remove')}
              onPress={() => onInputChange(files.filter((_, at) => at !== index))}
            >
              <Icon name="close" style={style.deleteIcon} />
            </Button>
          </Row>
        ))}
        {files.length >= limit ? (
          <Text styleName="h-center">{t('fileInput.maxFilesButtonText', { count: limit, limit })}</Text>
        ) : (
          <VrelButton testID="fileInput.add" loading={isCopying} onPress={() => pick(choose, add)}>
            {t(files.length ? 'fileInput.addMoreFilesButtonText' : 'fileInput.addFileButtonText')}
          </VrelButton>
        )}
      </View>
      <Divider styleName="line" />
    </>
  )
})
