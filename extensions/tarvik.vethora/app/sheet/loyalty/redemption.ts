import { type Entries, include, variable } from '@app/kit'
import { StyleSheet } from 'react-native'
import { sized, textStyle } from '../../fonts/textStyle'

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

/** Redeeming a reward in the shop or having it sent home. */
export const redemptionEntries: Entries = {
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
}
