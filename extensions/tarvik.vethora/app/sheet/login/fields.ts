/*
 * Builds the styles for the date picker, the country picker and the profile image from theme
 * variables. The entries are functions, so the variables are read on a call and not on import. In
 * index.ts this group is spread last: a key here replaces the same key of an earlier group as a
 * whole, without merging the two styles.
 */
import { type Entries, include, variable, withAlpha } from '@app/kit'
import { StyleSheet } from 'react-native'
import { LINEHEIGHT_FACTOR } from '../../fonts/getFontStyles'
import { textFont, textStyle } from '../../fonts/textStyle'

/**
 * A function, because the text colour is a theme variable.
 */
const paleColor = () => withAlpha(variable('text.color'), 0.5)

/** Fields that registration and profile share. */
export const fieldEntries: Entries = {
  'tarvik.auth.VrelDatePicker': () => {
    // The placeholder copies this style and changes just the colour, so size and font stay the
    // same once a date is chosen.
    const dateText = { ...textFont('normal'), fontSize: variable('text.fontSize'), color: variable('text.color') }
    return {
      dateTouchBody: { flexDirection: 'row', alignItems: 'center', width: '100%', height: 55 },
      dateInput: {
        [include]: ['baseTextInputStyle'],
        alignItems: 'flex-start',
        justifyContent: 'center',
        borderWidth: 0,
        width: '100%',
      },
      dateText,
      placeholderText: { ...dateText, color: paleColor() },
    }
  },
  'tarvik.auth.CountryPicker': () => ({
    countryPickerStyle: { [include]: ['countryPickerStyle'] },
    button: {
      flexDirection: 'row',
      alignItems: 'center',
      backgroundColor: variable('backgroundColor'),
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: variable('lineColor'),
    },
    buttonText: { ...textStyle('text'), lineHeight: variable('text.fontSize') * LINEHEIGHT_FACTOR, paddingVertical: 10 },
    notSelectedTextStyle: { color: paleColor() },
  }),
  'tarvik.auth.ProfileImage': () => ({ featuredColor: variable('featuredColor'), overlayColor: variable('backgroundColor') }),
}
