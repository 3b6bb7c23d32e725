import { type Entries, include, sized, textStyle, variable } from '@app/kit'
import { StyleSheet } from 'react-native'

const frame = () => ({ borderWidth: StyleSheet.hairlineWidth, borderColor: variable('lineColor') })

const variationButton = () => ({
  wrapper: { width: '100%', marginTop: 12, paddingHorizontal: 15 },
  selectedOption: {
    ...frame(),
    borderRadius: 4,
    width: '100%',
    justifyContent: 'space-between',
    paddingLeft: 15,
    paddingRight: 13,
    paddingVertical: 8.5,
    'brivola.ui.Text': { letterSpacing: 0 },
  },
})

const modalFrame = {
  modalContainer: { [include]: ['modalContainer'] },
  modalInnerContainer: { [include]: ['modalInnerContainer'] },
}

/** Styles for redeeming rewards in a shop or by post, and for codes and vouchers shown at the till. */
export const redemptionEntries = {
  'tarvik.loyalty.RedeemInShopBountyScreen': () => ({ variationButton: variationButton() }),
  'tarvik.loyalty.RedeemShippingRewardScreen': () => ({
    container: { backgroundColor: variable('backgroundColor'), flexGrow: 1 },
    headerContainer: { alignItems: 'center', paddingBottom: 25 },
    image: { height: 170, marginBottom: 20 },
    title: { ...textStyle('title'), textAlign: 'center', paddingHorizontal: 15 },
    divider: { ...frame(), margin: 15 },
    baseBox: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 15 },
    baseBoxTitle: { ...sized(variable('text.fontSize') + 1), marginBottom: 5 },
    addressChangeText: { color: variable('featuredColor'), textDecorationLine: 'underline', paddingVertical: 10 },
    variationButton: variationButton(),
    textInputStyle: { [include]: ['textInput'], style: { paddingLeft: 0 } },
  }),
  'tarvik.loyalty.QuantityPicker': () => ({
    container: { flexDirection: 'row', alignItems: 'center', ...frame(), borderRadius: 4, marginHorizontal: 15 },
    button: { paddingHorizontal: 15, paddingVertical: 8 },
    decreaseIcon: { color: variable('text.color') },
    increaseIcon: { color: variable('featuredColor') },
    text: { ...sized(variable('text.fontSize') * 1.3), marginHorizontal: 4, minWidth: 30, textAlign: 'center' },
  }),
  'tarvik.loyalty.PromoCodeListScreen': () => ({
    tabBackgroundColor: variable('backgroundColor'),
    tabActiveColor: variable('featuredColor'),
    fontSize: variable('text.fontSize'),
    inactiveColor: '#979797',
  }),
  'tarvik.loyalty.PromoModal': () => {
    const color = variable('modalTextColor')
    return {
      ...modalFrame,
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
      ...modalFrame,
      modalTitle: { textAlign: 'center', color: highlight },
      modalText: { textAlign: 'center', color: variable('modalTextColor') },
      modalTextCountDown: { ...sized(20), color: highlight },
      closeButton: { backgroundColor: highlight },
      closeButtonText: { color: variable('modalBackgroundColor'), textAlign: 'center' },
      buttonStyle: { flex: 1, marginTop: 15, marginHorizontal: 4 },
      scrollViewStyle: { flexDirection: 'column', flexGrow: 0 },
      scrollViewContainerStyle: { alignSelf: 'flex-start', alignItems: 'center', justifyContent: 'space-between' },
      // Scanners read only dark lines on white.
      barcodeContainer: { flex: 1, alignSelf: 'stretch', alignItems: 'center', backgroundColor: 'white' },
    }
  },
} satisfies Entries
