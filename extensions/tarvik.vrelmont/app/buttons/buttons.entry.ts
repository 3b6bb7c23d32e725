import { lineHeight, type Style, variable, withAlpha } from '@app/kit'
import { StyleSheet } from 'react-native'
import { textFont, textStyle } from 'tarvik.vethora/app/fonts/textStyle'
import { ext } from '../names'

/** The standard button, icons and the check box. */
export function buttonEntries(): Style {
  const { color, fontSize } = variable('primaryButtonText') ?? {}
  const iconSize = fontSize + 10
  const navBarIconsColor = variable('brivola.navigation.navBarIconsColor')

  return {
    [ext('VrelButton')]: {
      // In per cent of what holds the button. Older themes keep the number in the shape of a font.
      buttonWidth: variable('primaryButtonWidth.fontSize') ?? variable('buttonBaseWidth'),
      baseImageIconStyle: { width: iconSize, height: iconSize, marginRight: 10, tintColor: color },
      baseIconStyle: { fontSize: iconSize, marginRight: 10, color },
      spinner: { color, size: 'small' },
      // Beside a label of another colour the icon takes on that colour.
      '.secondary': iconsIn(variable('secondaryButtonTextColor')),
      '.clear': iconsIn(variable('text.color')),
    },
    [ext('VrelIcon')]: {
      iconStyle: { color: navBarIconsColor },
      imageIconStyle: {
        height: 24,
        flex: 0,
        marginVertical: 9,
        paddingHorizontal: 12,
        resizeMode: 'contain',
        tintColor: navBarIconsColor,
      },
    },
    [ext('VrelCheckBox')]: {
      checkBoxColor: variable('primaryButtonBackgroundColor'),
      checkBoxStyle: { paddingVertical: 18, paddingHorizontal: 15 },
      leftTextStyle: { color: variable('text.color') },
    },
  }
}

const iconsIn = (color: string): Style => ({ baseImageIconStyle: { tintColor: color }, baseIconStyle: { color } })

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

/** Older themes keep the card's measures in the shape of a font. */
const measure = (name: string) => variable(`${name}.fontSize`) ?? variable(name)

const textWithLineHeight = (record: string) => ({
  ...textStyle(record),
  lineHeight: lineHeight(variable(`${record}.fontSize`)),
})

export const cardSectionEntries = (): Style => ({
  [ext('VrelCardSection')]: {
    cardSectionViewStyle: {
      position: 'relative',
      height: measure('cardSectionHeight'),
      backgroundColor: variable('cardSectionBackgroundColor'),
      borderColor: variable('cardSectionBorderColor'),
      borderRadius: measure('cardSectionBorderRadius'),
      borderWidth: measure('cardSectionBorderWidth'),
      marginLeft: 24,
      marginRight: 24,
      marginBottom: 20,
    },
    iconStyle: { color: variable('cardSectionTitle.color'), height: 20 },
    titleStyle: { ...textWithLineHeight('cardSectionTitle'), flexWrap: 'wrap', marginLeft: 10 },
    descriptionStyle: { ...textWithLineHeight('cardSectionDescription'), marginLeft: 16, marginRight: 16 },
    actionStyle: { ...textWithLineHeight('cardSectionAction'), flexWrap: 'wrap', textAlign: 'center', letterSpacing: 1 },
    underlineStyle: { borderBottomWidth: 2, borderBottomColor: variable('cardSectionAction.color'), alignSelf: 'center' },
  },
})
