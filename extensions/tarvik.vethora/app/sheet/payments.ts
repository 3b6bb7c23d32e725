import { type Entries, fontOf, getFontStyles, textStyle, variable, withAlpha } from '@app/kit'
import { StyleSheet } from 'react-native'

const centred = { alignItems: 'center', justifyContent: 'center' }
const row = { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: 15 }

const title = () => ({ ...textStyle('title'), ...fontOf('title') })

const boldTitle = () => ({ ...getFontStyles(variable('title.fontFamily'), '700'), color: variable('featuredColor') })

/** Only used by apps with the extension `tarvik.stripe` or `tarvik.bluecode`. */
export const paymentEntries = {
  'tarvik.stripe.PaymentContainer': () => ({
    container: { flex: 1, ...centred, padding: 15 },
    errorTitleWrapper: { alignItems: 'center', marginBottom: 10 },
    paymentInitErrorTitle: title(),
    errorMsgWrapper: { alignItems: 'center' },
    paymentInitErrorMsg: { ...textStyle('text'), ...fontOf('text') },
  }),
  'tarvik.stripe.PaymentProcessingModal': () => ({
    container: { flex: 1, ...centred },
    animationWrapper: { width: 200, height: 200 },
  }),
  'tarvik.stripe.PointsButtonPicker': pointsButton,
  'tarvik.stripe.PurchasePointsScreen': () => ({ ...purchase(), title: { ...title(), paddingHorizontal: 15 } }),
  'tarvik.bluecode.ConsentModal': () => ({
    title: { ...textStyle('title'), ...boldTitle(), lineHeight: 28, marginBottom: 20 },
    consentButton: { width: 'auto', marginTop: 30 },
    consentButtonText: { margin: 0, paddingHorizontal: 36 },
  }),
  'tarvik.bluecode.LoadingModal': () => ({
    container: { flex: 1, ...centred },
    title: boldTitle(),
    description: { textAlign: 'center' },
  }),
} satisfies Entries

function pointsButton() {
  const { color, fontSize } = variable('text') ?? {}
  return {
    purchasePointsButtonWrapper: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      ...centred,
      width: variable('sizes.window.width') / 2.3,
      padding: 15,
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: withAlpha(variable('brivola.navigation.navBarBorderColor'), 0.8),
      borderRadius: 8,
    },
    purchasePointsButtonText: { textTransform: 'uppercase', fontSize: fontSize * 0.8, color },
    pointsToCurrencyConversionLabelWrapper: {
      borderRadius: 4,
      paddingHorizontal: 6,
      paddingVertical: 2,
      backgroundColor: variable('featuredColor'),
    },
    pointsToCurrencyConversionText: { color: variable('paperColor'), fontSize: (fontSize * 11) / 15 },
  }
}

function purchase() {
  const { color, fontSize } = variable('text') ?? {}
  return {
    container: { flexGrow: 1 },
    titleWrapper: { paddingVertical: 15 },
    amountPickerWrapper: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', padding: 15 },
    amountLabelWrapper: row,
    amountLabel: { color },
    footerWrapper: { marginTop: 'auto' },
    conversionRatioLabelWrapper: {
      ...row,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: withAlpha(variable('brivola.navigation.navBarBorderColor'), 0.5),
    },
    totalAmountWrapper: row,
    label: { textTransform: 'uppercase', fontSize: fontSize * 0.8, color },
    suffixText: { color, marginLeft: 5 },
  }
}
