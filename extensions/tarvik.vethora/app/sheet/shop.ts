import { type Entries, include, sized, textFont, textStyle, variable } from '@app/kit'
import { cardShadow } from './shared'

const centred = { alignItems: 'center', justifyContent: 'center' }

/** Styles of bought vouchers and of the shop, for apps that have them. */
export const shopEntries = {
  'tarvik.vouchers.VoucherScreen': voucher,
  'tarvik.vouchers.VoucherRedeem': redeemVoucher,
  'tarvik.shopify.UpdateItemScreen': shopItem,
} satisfies Entries

function voucher() {
  const featuredColor = variable('featuredColor')
  const backgroundColor = variable('backgroundColor')
  return {
    voucherCard: {
      container: {
        width: '100%',
        height: 200,
        borderRadius: 15,
        ...centred,
        backgroundColor: featuredColor,
        ...cardShadow('black', 3),
      },
      voucherAmout: { ...sized(36), color: backgroundColor },
      // Half of each hole lies outside the card, so that the card looks punched.
      cardHoles: {
        position: 'absolute',
        top: '50%',
        marginTop: -15,
        width: 30,
        height: 30,
        borderRadius: 15,
        backgroundColor,
      },
      leftHole: { left: 0, marginLeft: -15 },
      rightHole: { right: 0, marginRight: -15 },
    },
    description: { marginVertical: variable('mediumGutter') },
    navBarBackground: backgroundColor,
    navBarIconsColor: featuredColor,
  }
}

function redeemVoucher() {
  const featuredColor = variable('featuredColor')
  const mediumGutter = variable('mediumGutter')
  return {
    container: { flex: 1, backgroundColor: variable('backgroundColor'), padding: variable('smallGutter') },
    centerContent: centred,
    redeemAmout: sized(36),
    slider: { minimumTrackTintColor: featuredColor, maximumTrackTintColor: '#F9F9F9', thumbTintColor: featuredColor },
    amountInput: {
      ...textFont('normal'),
      fontSize: 36,
      color: variable('text.color'),
      paddingRight: mediumGutter - 3,
      minWidth: 90,
    },
    textInputProps: { [include]: ['textInput'] },
  }
}

function shopItem() {
  const color = variable('text.color')
  const frame = { height: 40, borderWidth: 1, borderColor: variable('featuredColor') }
  return {
    quantityPickerStyle: { button: { ...frame, width: 40, ...centred }, icon: { color } },
    dropDownMenuStyle: {
      horizontalContainer: { justifyContent: 'flex-start' },
      selectedOption: {
        ...frame,
        'brivola.ui.Icon': { width: 18, height: 18, color },
        'brivola.ui.Text': { flex: 0 },
      },
    },
    headerTitle: { ...textStyle('title'), textAlign: 'center', color: variable('secondaryButtonTextColor') },
  }
}
