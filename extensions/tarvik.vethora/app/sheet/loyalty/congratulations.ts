import { centredText, type Entries, include, sized, textFont, textStyle, variable } from '@app/kit'
import { Dimensions } from 'react-native'

const text = () => ({ ...centredText('text'), padding: 5 })

/** Styles of congratulations on new points, and of posts about them. */
export const congratulationEntries = {
  'tarvik.loyalty.CongratsModal': () => {
    const windowHeight = Dimensions.get('window').height
    return {
      container: { minHeight: windowHeight * 0.6, backgroundColor: variable('backgroundColor') },
      animation: { height: windowHeight * 0.3, width: '100%' },
      image: { height: windowHeight * 0.25, aspectRatio: 1, color: variable('featuredColor') },
      congratsTitle: centredText('title'),
      congratsText: text(),
    }
  },
  'tarvik.loyalty.FacebookPostingModal': () => ({ facebookTitle: centredText('title'), facebookText: text() }),
  'tarvik.loyalty.ReceiptArchiveModal': () => ({
    archiveTitle: centredText('title'),
    archiveText: text(),
    mainContent: { backgroundColor: variable('backgroundColor') },
  }),
  'tarvik.loyalty.TransferPointsModal': () => ({
    backgroundColor: variable('backgroundColor'),
    container: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
    image: { tintColor: variable('featuredColor') },
    title: {
      ...textStyle('text'),
      ...textFont('bold'),
      fontSize: variable('text.fontSize') * 1.5,
      lineHeight: variable('text.fontSize') * 1.8,
    },
  }),
  'tarvik.loyalty.InstagramPostingScreen': () => ({
    textInputStyle: { [include]: ['textInput'], style: { fontSize: 18, width: '100%', paddingLeft: 0 } },
    usernameTextStyle: { ...sized(18), marginRight: 10 },
    numberStyle: { color: variable('featuredColor'), paddingRight: 20 },
    editTextStyle: { color: variable('featuredColor'), textDecorationLine: 'underline' },
    requirementsTextStyle: { fontSize: 12 },
  }),
} satisfies Entries
