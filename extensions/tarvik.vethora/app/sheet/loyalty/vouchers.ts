import { type Entries, include, variable } from '@app/kit'
import { sized, textStyle } from '../../fonts/textStyle'

const frame = {
  modalContainer: { [include]: ['modalContainer'] },
  modalInnerContainer: { [include]: ['modalInnerContainer'] },
}

/** Codes and vouchers to show at the till. */
export const voucherEntries: Entries = {
  'tarvik.loyalty.PromoCodeListScreen': () => ({
    tabBackgroundColor: variable('backgroundColor'),
    tabActiveColor: variable('featuredColor'),
    fontSize: variable('text.fontSize'),
    inactiveColor: '#979797',
  }),
  'tarvik.loyalty.PromoModal': () => {
    const color = variable('modalTextColor')
    return {
      ...frame,
      modalTitle: { [include]: ['modalTitle'] },
      modalSubtitle: { [include]: ['modalSubtitle'] },
      modalText: { ...textStyle('text'), color, textAlign: 'center' },
      modalLinkText: { [include]: ['htmlTagsA'], color, textDecorationLine: 'underline' },
      modalListStyle: { color },
      promoCodeWrapper: { width: '100%', alignItems: 'center', marginVertical: 10 },
      barcodeText: { fontSize: 14, letterSpacing: 1.3, marginTop: 8 },
      promoTextWrapper: { width: '100%', flexDirection: 'row', flexWrap: 'wrap', flex: 1, paddingVertical: 10 },
      promoCodeText: { flex: 1, color },
    }
  },
  'tarvik.loyalty.VoucherModal': () => {
    const highlight = variable('modalHighlightColor')
    return {
      ...frame,
      modalTitle: { textAlign: 'center', color: highlight },
      modalText: { textAlign: 'center', color: variable('modalTextColor') },
      modalTextCountDown: { ...sized(20), color: highlight },
      closeButton: { backgroundColor: highlight },
      closeButtonText: { color: variable('modalBackgroundColor'), textAlign: 'center' },
      buttonStyle: { flex: 1, marginTop: 15, marginHorizontal: 4 },
      scrollViewStyle: { flexDirection: 'column', flexGrow: 0 },
      scrollViewContainerStyle: { alignSelf: 'flex-start', alignItems: 'center', justifyContent: 'space-between' },
      // Scanners read dark lines on white only.
      barcodeContainer: { flex: 1, alignSelf: 'stretch', alignItems: 'center', backgroundColor: 'white' },
    }
  },
}
