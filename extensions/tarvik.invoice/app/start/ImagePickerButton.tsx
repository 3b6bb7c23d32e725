import { showActionSheet } from '@app/device/action-sheet'
import { showAlert } from '@app/device/alert'
import { pickDocument } from '@app/device/document-picker'
import { platform } from '@app/device/platform'
import { kindOf } from '@app/resources'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { pickFrom } from 'tarvik.core-ui/app/pictures/pickPicture'
import { isAllowedFileSize } from 'tarvik.form-builder/app/inputs/itemSize'
import { useFilePicker } from 'tarvik.form-builder/app/inputs/useFilePicker'
import { chosenPhoto } from '../photo/photoSize'
import type { ReceiptFile } from '../receipts'
import { t } from '../texts'

interface ImagePickerButtonProps {
  onFileSelected: (file: ReceiptFile) => void
  /** In MB. -1 means no limit. */
  sizeLimit?: number
}

const supportedTypes = () => (platform.os === 'ios' ? ['image/png', 'image/jpeg', 'pdf'] : ['images', 'pdf'])
const failure = (): [string, string] => [t('imagePicker.errorTitle'), t('imagePicker.errorMessage')]

async function pickPhoto(): Promise<ReceiptFile | undefined> {
  const texts = { denied: [t('permissionDenied.title'), t('permissionDenied.text')] as [string, string], failed: failure() }
  const picked = await pickFrom('library', chosenPhoto, texts)
  if (!picked) return undefined
  const { uri, height, width, fileName, type } = picked
  return { uri, height, width, fileName, type }
}

async function pickFile(sizeLimit: number): Promise<ReceiptFile | undefined> {
  const file = await pickDocument(supportedTypes(), size => isAllowedFileSize(size, sizeLimit))
  if (!file) return undefined
  const { uri, name: fileName, type, size } = file
  if (!type.includes('pdf') && !type.includes('image')) {
    showAlert(t('imagePicker.fileNotSupportedTitle'), t('imagePicker.fileNotSupportedMessage'))
  } else if (isAllowedFileSize(size, sizeLimit)) return { fileName, uri, type }
  else showAlert(t('imagePicker.largeFileTitle'), t('imagePicker.largeFileMessage', { sizeLimit }))
  return undefined
}

/** Lets the customer choose a receipt from their photos or files. */
export function ImagePickerButton({ onFileSelected, sizeLimit = 10 }: ImagePickerButtonProps) {
  const { isCopying, pick } = useFilePicker()
  async function choose() {
    const options = [t('imagePicker.sheetImagePicker'), t('imagePicker.sheetDocumentPicker'), t('imagePicker.sheetCancel')]
    const choice = await showActionSheet(options, 2)
    if (choice > 1) return undefined
    try {
      return await (choice === 0 ? pickPhoto() : pickFile(sizeLimit))
    } catch (error) {
      console.warn('Error occurred while picking a file -> ', kindOf(error))
      showAlert(...failure())
      return undefined
    }
  }
  return (
    <VrelButton
      testID="receipt.pickFile"
      iconName="invoice-select-photo"
      defaultIcon="page"
      loading={isCopying}
      onPress={() => pick(choose, onFileSelected)}
    >
      {t('selectInvoiceButtonText')}
    </VrelButton>
  )
}
