import { type Entries, include, variable } from '@app/kit'

/** Aligns the check box with the other fields. */
const formTexts = { checkBox: { checkBoxStyle: { paddingHorizontal: 0 } }, modalText: {}, modalLinkText: {} }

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
    // At first, the offer to take a photo is invisible, because it has the colour of the background.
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
