import { type Entries, include, variable } from '@app/kit'

/** The box begins where the other fields do. */
const formTexts = { checkBox: { checkBoxStyle: { paddingHorizontal: 0 } }, modalText: {}, modalLinkText: {} }

/** Receipts and forms. */
export const receiptEntries = {
  'tarvik.form-builder.FormScreen': () => ({ ...formTexts, textInputStyle: { [include]: ['textInput'] } }),
  'tarvik.form-builder.FormGenerator': () => ({ ...formTexts, textInputStyle: {} }),
  'tarvik.form-builder.FileInput': () => ({ deleteIcon: { color: variable('text.color') } }),
  'tarvik.invoice.InvoiceSubmitScreen': () => ({
    counterButton: {
      width: 40,
      height: 40,
      borderRadius: 6,
      borderWidth: 2,
      borderColor: variable('primaryButtonBackgroundColor'),
      alignItems: 'center',
      justifyContent: 'center',
    },
  }),
  'tarvik.invoice.QRCodeScanner': () => ({
    instructionImage: {
      width: 25,
      height: 25,
      flexShrink: 1,
      resizeMode: 'contain',
      marginRight: 25,
      tintColor: variable('text.color'),
    },
    // In the colour of the page, and so unseen, until the scanner offers to go on by hand.
    rksvFallbackTextColorDeactivated: variable('backgroundColor'),
    rksvFallbackTextColorActivated: variable('text.color'),
  }),
  'tarvik.invoice.ScanInvoiceScreen': () => ({ cameraView: { [include]: ['fillParent'] } }),
  'tarvik.invoice.ReceiptDetailsScreen': () => ({
    webViewStyle: {
      width: variable('sizes.window.width'),
      flex: 1,
      resizeMode: 'cover',
      backgroundColor: variable('backgroundColor'),
    },
    featuredColor: variable('featuredColor'),
  }),
} satisfies Entries
