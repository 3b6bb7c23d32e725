import { include, type Style, variable } from '@app/kit'
import { Dimensions } from 'react-native'
import { centredText, sized, textFont, textStyle } from '../../fonts/textStyle'

/** What follows when points have come in: congratulations, and posts about them. */
export function congratulationEntries(): Style {
  const screenHeight = Dimensions.get('screen').height
  const backgroundColor = variable('backgroundColor')
  const featuredColor = variable('featuredColor')
  const fontSize = variable('text.fontSize')
  const title = centredText('title')
  const text = { ...centredText('text'), padding: 5 }

  return {
    'tarvik.loyalty.CongratsModal': {
      container: { minHeight: screenHeight * 0.6, backgroundColor },
      animation: { height: screenHeight * 0.3, width: '100%' },
      image: { height: screenHeight * 0.25, aspectRatio: 1, color: featuredColor },
      congratsTitle: title,
      congratsText: text,
    },
    'tarvik.loyalty.FacebookPostingModal': { facebookTitle: title, facebookText: text },
    'tarvik.loyalty.ReceiptArchiveModal': { archiveTitle: title, archiveText: text, mainContent: { backgroundColor } },
    'tarvik.loyalty.TransferPointsModal': {
      backgroundColor,
      container: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
      image: { tintColor: featuredColor },
      title: { ...textStyle('text'), ...textFont('bold'), fontSize: fontSize * 1.5, lineHeight: fontSize * 1.8 },
    },
    'tarvik.loyalty.InstagramPostingScreen': {
      textInputStyle: { [include]: ['textInput'], style: { fontSize: 18, width: '100%', paddingLeft: 0 } },
      usernameTextStyle: { ...sized(18), marginRight: 10 },
      numberStyle: { color: featuredColor, paddingRight: 20 },
      editTextStyle: { color: featuredColor, textDecorationLine: 'underline' },
      requirementsTextStyle: { fontSize: 12 },
    },
  }
}
