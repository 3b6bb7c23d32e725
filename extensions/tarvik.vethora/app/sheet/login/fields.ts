import { include, type Style, variable, withAlpha } from '@app/kit'
import { StyleSheet } from 'react-native'
import { LINEHEIGHT_FACTOR } from '../../fonts/getFontStyles'
import { textFont, textStyle } from '../../fonts/textStyle'

/** Fields that registration and profile share. */
export function fieldEntries(): Style {
  const { color, fontSize } = variable('text') ?? {}
  const backgroundColor = variable('backgroundColor')
  const featuredColor = variable('featuredColor')
  const paleColor = withAlpha(color, 0.5)
  const dateText = { ...textFont('normal'), fontSize, color }

  return {
    'tarvik.auth.VrelDatePicker': {
      dateTouchBody: { flexDirection: 'row', alignItems: 'center', width: '100%', height: 55 },
      dateInput: {
        [include]: ['baseTextInputStyle'],
        alignItems: 'flex-start',
        justifyContent: 'center',
        borderWidth: 0,
        width: '100%',
      },
      dateText,
      placeholderText: { ...dateText, color: paleColor },
    },
    'tarvik.auth.CountryPicker': {
      countryPickerStyle: { [include]: ['countryPickerStyle'] },
      button: {
        flexDirection: 'row',
        alignItems: 'center',
        backgroundColor,
        borderBottomWidth: StyleSheet.hairlineWidth,
        borderBottomColor: variable('lineColor'),
      },
      buttonText: { ...textStyle('text'), lineHeight: fontSize * LINEHEIGHT_FACTOR, paddingVertical: 10 },
      notSelectedTextStyle: { color: paleColor },
    },
    'tarvik.auth.ProfileImage': { featuredColor, overlayColor: backgroundColor },
  }
}
