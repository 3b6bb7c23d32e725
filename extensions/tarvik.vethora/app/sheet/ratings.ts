import { type Style, variable } from '@app/kit'
import { StyleSheet } from 'react-native'
import { centredText } from '../fonts/textStyle'

export function ratingEntries(): Style {
  const color = variable('text.color')
  const backgroundColor = variable('backgroundColor')
  const content = { flexDirection: 'column', justifyContent: 'space-between', backgroundColor }
  const texts = { ratingsTitle: centredText('title'), ratingsText: { ...centredText('text'), padding: 5 } }

  return {
    'tarvik.ratings.RatingInlineView': {
      ...texts,
      mainContent: { ...content, flexGrow: 1 },
      ratingsSubtitle: centredText('subtitle'),
      ratingsFeedbackBox: {
        style: {
          flex: 1,
          padding: 15,
          color,
          backgroundColor,
          borderWidth: StyleSheet.hairlineWidth,
          borderColor: color,
          borderRadius: 8,
        },
        underlineColorAndroid: 'transparent',
        selectionColor: color,
        placeholderTextColor: color,
      },
    },
    'tarvik.ratings.RatingReferralComponent': { ...texts, mainContent: { ...content, flex: 1 } },
  }
}
