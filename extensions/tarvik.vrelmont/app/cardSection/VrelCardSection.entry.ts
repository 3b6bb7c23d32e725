import { lineHeight, type Style, variable } from '@app/kit'
import { textStyle } from 'tarvik.vethora/app/fonts/textStyle'
import { ext } from '../names'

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
