import { type Style, variable, withAlpha } from '@app/kit'
import { StyleSheet } from 'react-native'
import { textFont } from 'tarvik.vethora/app/fonts/textStyle'
import { ext } from '../names'

export function amountPickerEntries(): Style {
  const borderColor = variable('brivola.navigation.navBarBorderColor')
  const amount = { fontSize: 22, color: withAlpha(borderColor, 0.8) }

  return {
    [ext('AmountPicker')]: {
      container: {
        flex: 1,
        flexDirection: 'row',
        alignItems: 'center',
        paddingBottom: 6,
        borderBottomWidth: StyleSheet.hairlineWidth,
        borderBottomColor: withAlpha(borderColor, 0.5),
      },
      inputWrapper: { flexDirection: 'row', alignItems: 'center' },
      input: { ...textFont('700'), ...amount },
      inputPlaceholderColor: '#647A84',
      inputCurrencySymbol: { ...amount, paddingRight: 8 },
      suffixComponentWrapper: { flex: 1, alignItems: 'flex-end' },
    },
  }
}
