import { include, type Style, variable } from '@app/kit'

/** Receipts and forms. */
export function receiptEntries(): Style {
  const textColor = variable('text.color')
  const backgroundColor = variable('backgroundColor')

  return {
    'tarvik.form-builder.FormScreen': { textInputStyle: { [include]: ['textInput'] } },
    'tarvik.form-builder.FileInput': { deleteIcon: { color: textColor } },
    'tarvik.invoice.InvoiceSubmitScreen': {
      counterButton: {
        width: 40,
        height: 40,
        borderRadius: 6,
        borderWidth: 2,
        borderColor: variable('primaryButtonBackgroundColor'),
        alignItems: 'center',
        justifyContent: 'center',
      },
    },
    'tarvik.invoice.QRCodeScanner': {
      instructionImage: {
        width: 25,
        height: 25,
        flexShrink: 1,
        resizeMode: 'contain',
        marginRight: 25,
        tintColor: textColor,
      },
      // In the colour of the page, and so unseen, until the scanner offers to go on by hand.
      rksvFallbackTextColorDeactivated: backgroundColor,
      rksvFallbackTextColorActivated: textColor,
    },
    'tarvik.invoice.ScanInvoiceScreen': { cameraView: { [include]: ['fillParent'] } },
    'tarvik.invoice.ReceiptDetailsScreen': {
      webViewStyle: { width: variable('sizes.window.width'), flex: 1, resizeMode: 'cover', backgroundColor },
      featuredColor: variable('featuredColor'),
    },
  }
}
