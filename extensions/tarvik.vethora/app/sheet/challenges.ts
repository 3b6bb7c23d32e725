import { type Entries, include, type Style, variable } from '@app/kit'
import { adaptColor } from '../colours/adaptColor'
import { sized } from '../fonts/textStyle'
import { shadedBackground } from './shadedRow'
import { underline } from './underline'

const centredParagraphs = (more: Style = {}) => ({ tags: { p: { textAlign: 'center', ...more } } })

/** Check-in and challenges, for apps that have them. */
export const challengeEntries: Entries = {
  'tarvik.ibeacon.CheckinScreen': () => ({ underlineStyle: underline() }),
  'tarvik.challenges.ChallengesListScreen': () => {
    const challenge = challengeTexts()
    const largeGutter = variable('largeGutter')
    return {
      ...challenge,
      listStyle: { paddingHorizontal: variable('mediumGutter'), paddingTop: largeGutter },
      rowContainer: { marginBottom: largeGutter, width: '100%', borderRadius: 6, overflow: 'hidden' },
      previewImageWidth: variable('sizes.window.width') - 30,
      contentContainer: {
        backgroundColor: variable('challengeListItemBackgroundColor'),
        paddingVertical: largeGutter,
        paddingHorizontal: variable('mediumGutter'),
        alignItems: 'center',
      },
      htmlDescription: centredParagraphs(),
      divider: { ...challenge.divider, marginTop: 9 },
      dateText: { ...challenge.dateText, backgroundColor: shadedBackground() },
    }
  },
  'tarvik.challenges.ChallengeDetailsScreen': () => {
    const challenge = challengeTexts()
    return {
      ...challenge,
      scrollContainer: { paddingBottom: 40 },
      detailImageWidth: variable('sizes.window.width'),
      headerContainer: { paddingTop: 40, alignItems: 'center' },
      htmlPreviewDescription: centredParagraphs({ marginVertical: 0 }),
      divider: { ...challenge.divider, marginVertical: 40 },
    }
  },
}

/** What a challenge looks like in the list and on its own screen. */
function challengeTexts(): Style {
  const { color, fontSize } = variable('text') ?? {}
  const mediumGutter = variable('mediumGutter')
  return {
    refreshControl: { [include]: ['refreshControl'] },
    title: { ...sized(24), marginBottom: mediumGutter },
    button: { view: { marginTop: 24, marginBottom: mediumGutter }, text: { fontSize } },
    divider: { borderWidth: 0, borderBottomWidth: 1, borderBottomColor: adaptColor(0.1, variable('backgroundColor')) },
    dateText: { fontSize: fontSize * 0.9, color: adaptColor(-0.4, color) },
    progress: {
      container: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginVertical: mediumGutter },
      text: { fontSize: fontSize * 1.1 },
    },
    completedText: { color: variable('featuredColor'), fontSize, textAlign: 'center' },
  }
}
