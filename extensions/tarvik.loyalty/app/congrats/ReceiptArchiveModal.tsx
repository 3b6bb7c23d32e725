/*
 * Draws a dialog with two ways out: scanning the receipt or declining. Both run close, and the
 * scan button then opens the invoice extension's scan screen by its full name.
 */
import { bindStyle, Text, Title, TouchableOpacity, View } from '@app/kit'
import { NavigationStacks } from 'brivola.navigation/app/stacks/NavigationStacks'
import { NAV_APP_SCREENS_STACK } from 'tarvik.auth/app/constants'
import { VrelButton } from 'tarvik.vrelmont/app/buttons/VrelButton'
import { ext } from '../names'
import { t } from '../texts'

/**
 * The callbacks are optional, so the dialog can also be drawn without a caller that waits for it
 * to close.
 */
interface ReceiptArchiveModalProps {
  closeModal?: () => void
  onClose?: () => void
  style?: any
}

/** Offers to keep a photo of the receipt, for a warranty for example. */
export const ReceiptArchiveModal = bindStyle(ext('ReceiptArchiveModal'))(
  ({ closeModal, onClose, style }: ReceiptArchiveModalProps) => {
    // Removes the dialog first and then tells the caller, so onClose can open something else.
    function close() {
      closeModal?.()
      onClose?.()
    }
    // onClose has already run when the scan screen opens, so a screen opened by onClose would come
    // before it.
    function archive() {
      close()
      const params = { isReceiptArchive: true, isOpenInNavStack: true }
      NavigationStacks.openStack(NAV_APP_SCREENS_STACK, params, 'tarvik.invoice.ScanInvoiceScreen')
    }
    return (
      <View testID="modal.receiptArchive" style={style.mainContent}>
        <Title style={style.archiveTitle}>{t('receiptArchiveModalTitle')}</Title>
        <Text style={style.archiveText}>{t('receiptArchiveModalMessage')}</Text>
        <VrelButton testID="receiptArchive.scan" onPress={archive}>
          <Text>{t('scanReceiptButtonText')}</Text>
        </VrelButton>
        <TouchableOpacity testID="receiptArchive.close" accessibilityRole="button" onPress={close}>
          <Text styleName="h-center md-gutter">{t('dontArchiveReceiptButtonText')}</Text>
        </TouchableOpacity>
      </View>
    )
  },
)
