import { type Entries, variable } from '@app/kit'
import { StyleSheet } from 'react-native'
import { centredText } from '../fonts/textStyle'

const texts = () => ({ ratingsTitle: centredText('title'), ratingsText: { ...centredText('text'), padding: 5 } })

const content = () => ({ flexDirection: 'column', justifyContent: 'space-between', backgroundColor: variable('backgroundColor') })

export const ratingEntries: Entries = {
  'tarvik.ratings.RatingInlineView': () => {
    const color = variable('text.color')
    return {
      ...texts(),
      mainContent: { ...content(), flexGrow: 1 },
      ratingsSubtitle: centredText('subtitle'),
      ratingsFeedbackBox: {
        style: {
          flex: 1,
          padding: 15,
          color,
          backgroundColor: variable('backgroundColor'),
          borderWidth: StyleSheet.hairlineWidth,
          borderColor: color,
          borderRadius: 8,
        },
        underlineColorAndroid: 'transparent',
        selectionColor: color,
        placeholderTextColor: color,
      },
    }
  },
  'tarvik.ratings.RatingReferralComponent': () => ({ ...texts(), mainContent: { ...content(), flex: 1 } }),
}
