import { platform } from '@app/device/platform'
import { Button, Divider, Icon, Lightbox, Text, View, variable } from '@app/kit'
import dayjs from 'dayjs'
import type { ReactNode } from 'react'
import { useWindowDimensions } from 'react-native'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'
import { downloadFileFromUrl } from 'tarvik.vrelmont/app/device/downloadFileFromUrl'
import { FileDownloadButton } from 'tarvik.vrelmont/app/device/FileDownloadButton'
import type { ArchivedReceipt } from '../receipts'
import { t } from '../texts'

interface ArchivedReceiptRowProps {
  receipt: ArchivedReceipt
  onDelete: () => void
}

/** Dates in the archive look the same in every country. */
const DATE = 'DD.MM.YYYY'

/** Shows an archived receipt. Pressing its photo enlarges it. */
export function ArchivedReceiptRow({ receipt, onDelete }: ArchivedReceiptRowProps) {
  const { id, image, created } = receipt
  const date = created ? dayjs(created).format(DATE) : ''
  return (
    <>
      <View testID={`archivedReceipt.${id}`} styleName="horizontal v-center md-gutter" style={{ flexWrap: 'wrap' }}>
        <Thumbnail image={image} />
        <Text style={{ flex: 1, marginHorizontal: 12 }}>{t('receiptArchiveListScreen.messageWithUploadedDate', { date })}</Text>
        {image && (
          // If customers have enlarged the page in their browser, the buttons need a line of their own.
          <View styleName="horizontal v-center" style={{ marginLeft: 'auto' }}>
            {platform.os === 'ios' ? (
              // By default, this button has the colour of the header's icons, which may be invisible on the page.
              <FileDownloadButton fileUrl={image} style={{ icon: { color: variable('featuredColor') } }} />
            ) : (
              <FileButtons image={image} />
            )}
            <ActionButton testID={`archivedReceipt.delete.${id}`} label={t('accessibility.delete')} onPress={onDelete}>
              <Icon name="trash" style={{ color: variable('featuredColor') }} />
            </ActionButton>
          </View>
        )}
      </View>
      <Divider styleName="line" />
    </>
  )
}

const thumbnail = { width: 64, height: 64, borderRadius: 8 }

function Thumbnail({ image }: { image?: string }) {
  const { width, height } = useWindowDimensions()
  if (!image) return <View style={thumbnail} />
  const enlarged = { width: width / 1.2, height: height / 1.2, resizeMode: 'contain', alignSelf: 'center' }
  return (
    <Lightbox
      accessibilityLabel={t('accessibility.enlarge')}
      renderOpen={() => (
        <View styleName="flexible v-center h-center">
          <FastImage skipTransform source={{ uri: image }} style={enlarged} />
        </View>
      )}
    >
      {/* With `resizeMethod`, Android keeps the small picture in memory, and not the whole photo. */}
      <FastImage skipTransform resizeMethod="resize" source={{ uri: image }} style={thumbnail} />
      <View style={{ position: 'absolute', top: 3, right: 3, padding: 2, borderRadius: 10, backgroundColor: '#fffc' }}>
        <Icon name="search" style={{ fontSize: 14, color: '#222' }} />
      </View>
    </Lightbox>
  )
}

const FileButtons = ({ image }: { image: string }) => (
  <>
    <ActionButton label={t('accessibility.download')} onPress={() => void downloadFileFromUrl(image)}>
      <VrelIcon
        color={variable('featuredColor')}
        iconName="download-icon"
        defaultIcon="left-arrow"
        iconStyle={{ transform: [{ rotate: '270deg' }] }}
      />
    </ActionButton>
    <ActionButton label={t('accessibility.share')} onPress={() => void downloadFileFromUrl(image, { androidShare: true })}>
      <VrelIcon color={variable('featuredColor')} iconName="share-icon" defaultIcon="share-android" />
    </ActionButton>
  </>
)

interface ActionButtonProps {
  label: string
  onPress: () => void
  testID?: string
  children: ReactNode
}

const button = { width: 38, height: 44, padding: 0, paddingHorizontal: 0, margin: 0 }

const ActionButton = ({ label, onPress, testID, children }: ActionButtonProps) => (
  <Button testID={testID} styleName="clear" accessibilityLabel={label} style={button} onPress={onPress}>
    {children}
  </Button>
)
