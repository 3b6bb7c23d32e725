import { showActionSheet } from '@app/device/action-sheet'
import { platform } from '@app/device/platform'
import { GenericNavigationBarItem } from '../navigation/headerItems'
import { t } from '../texts'
import { downloadFileFromUrl } from './downloadFileFromUrl'

interface FileDownloadButtonProps {
  fileUrl: string
  name?: string
  type?: string
  [itemProp: string]: unknown
}

/** A header button that saves or shares a file. */
export function FileDownloadButton({ fileUrl, name = '', type = '', ...props }: FileDownloadButtonProps) {
  const isAndroid = platform.os === 'android'

  async function offer() {
    if (!isAndroid) return void downloadFileFromUrl(fileUrl, { name, type })
    const options = [
      t('fileDownload.androidDownloadButton'),
      t('fileDownload.androidShareButton'),
      t('fileDownload.androidCancelButton'),
    ]
    const choice = await showActionSheet(options, 2)
    if (choice < 2) downloadFileFromUrl(fileUrl, { name, type, androidShare: choice === 1 })
  }
  return (
    <GenericNavigationBarItem
      nodeName="IconNode"
      iconName="more-button"
      iconRestProps={{ defaultIcon: isAndroid ? 'more-horizontal' : 'share' }}
      accessibilityLabel={t('fileDownload.fileShareTitle')}
      style={isAndroid ? { icon: { transform: [{ rotate: '90deg' }] } } : undefined}
      action={{ handler: offer }}
      {...props}
    />
  )
}
