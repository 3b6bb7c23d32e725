import { type Entries, lineHeight, textFont, textStyle, variable, withAlpha } from '@app/kit'
import { StyleSheet } from 'react-native'
import { vrelmont } from '../names'

/** As a percentage of the container's width. Older themes store this number as a font size. */
const buttonWidth = (): number => variable('primaryButtonWidth.fontSize') ?? variable('buttonBaseWidth')

/** In px. On tablets, buttons would otherwise be as wide as the whole page. */
const WIDEST = 480

export const widestButton = (window: number) => Math.min(window - 2 * variable('mediumGutter'), WIDEST)

/** The width of buttons, also for other elements that should align with them. */
export const widthOfButton = (window: number) => Math.min((window * buttonWidth()) / 100, widestButton(window))
export const widthOfCard = (window: number) => window - 2 * CARD_MARGIN
const CARD_MARGIN = 24

export const buttonEntries = {
  [vrelmont('VrelButton')]: () => {
    const iconSize = variable('primaryButtonText.fontSize') + 10
    const color = variable('primaryButtonText.color')
    return {
      buttonWidth: buttonWidth(),
      baseImageIconStyle: { width: iconSize, height: iconSize, marginRight: 10, tintColor: color },
      baseIconStyle: { fontSize: iconSize, marginRight: 10, color },
      spinner: { color, size: 'small' },
      // An icon has the colour of its button's label.
      '.secondary': iconsIn(variable('secondaryButtonTextColor')),
      '.clear': iconsIn(variable('text.color')),
    }
  },
  [vrelmont('VrelIcon')]: () => ({
    iconStyle: { color: variable('brivola.navigation.navBarIconsColor') },
    imageIconStyle: {
      height: 24,
      flex: 0,
      marginVertical: 9,
      paddingHorizontal: 12,
      resizeMode: 'contain',
      tintColor: variable('brivola.navigation.navBarIconsColor'),
    },
  }),
  [vrelmont('VrelCheckBox')]: () => ({
    checkBoxColor: variable('primaryButtonBackgroundColor'),
    checkBoxStyle: { paddingVertical: 18, paddingHorizontal: 15 },
    leftTextStyle: { color: variable('text.color') },
  }),
} satisfies Entries

const iconsIn = (color: string) => ({ baseImageIconStyle: { tintColor: color }, baseIconStyle: { color } })

export const amountPickerEntries = {
  [vrelmont('AmountPicker')]: () => {
    const amount = { fontSize: 22, color: withAlpha(variable('brivola.navigation.navBarBorderColor'), 0.8) }
    return {
      container: {
        flex: 1,
        flexDirection: 'row',
        alignItems: 'center',
        paddingBottom: 6,
        borderBottomWidth: StyleSheet.hairlineWidth,
        borderBottomColor: withAlpha(variable('brivola.navigation.navBarBorderColor'), 0.5),
      },
      inputWrapper: { flexDirection: 'row', alignItems: 'center' },
      input: { ...textFont('700'), ...amount },
      inputPlaceholderColor: '#647A84',
      inputCurrencySymbol: { ...amount, paddingRight: 8 },
      suffixComponentWrapper: { flex: 1, alignItems: 'flex-end' },
    }
  },
} satisfies Entries

/** Reads a size of the card section. Older themes store it as the `fontSize` of a text style. */
const measure = (name: string) => variable(`${name}.fontSize`) ?? variable(name)

const textWithLineHeight = (name: string) => ({
  ...textStyle(name),
  lineHeight: lineHeight(variable(`${name}.fontSize`)),
})

export const cardSectionEntries = {
  [vrelmont('VrelCardSection')]: () => ({
    cardSectionViewStyle: {
      position: 'relative',
      height: measure('cardSectionHeight'),
      backgroundColor: variable('cardSectionBackgroundColor'),
      borderColor: variable('cardSectionBorderColor'),
      borderRadius: measure('cardSectionBorderRadius'),
      borderWidth: measure('cardSectionBorderWidth'),
      marginLeft: CARD_MARGIN,
      marginRight: CARD_MARGIN,
      marginBottom: 20,
    },
    iconStyle: { color: variable('cardSectionTitle.color'), height: 20 },
    titleStyle: { ...textWithLineHeight('cardSectionTitle'), flexWrap: 'wrap', marginLeft: 10 },
    descriptionStyle: { ...textWithLineHeight('cardSectionDescription'), marginLeft: 16, marginRight: 16 },
    actionStyle: { ...textWithLineHeight('cardSectionAction'), flexWrap: 'wrap', textAlign: 'center', letterSpacing: 1 },
    underlineStyle: { borderBottomWidth: 2, borderBottomColor: variable('cardSectionAction.color'), alignSelf: 'center' },
  }),
} satisfies Entries
