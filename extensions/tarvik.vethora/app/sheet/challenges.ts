import { include, type Style, variable } from '@app/kit'
import { adaptColor } from '../colours/adaptColor'

/** Check-in and challenges, for apps that have them. */
export function challengeEntries(): Style {
  const { color, fontSize } = variable('text') ?? {}
  const backgroundColor = variable('backgroundColor')
  const mediumGutter = variable('mediumGutter')
  const largeGutter = variable('largeGutter')

  return {
    'tarvik.ibeacon.CheckinScreen': { underlineStyle: { borderBottomWidth: 2, borderBottomColor: color } },
    'tarvik.challenges.ChallengesListScreen': {
      refreshControl: { [include]: ['refreshControl'] },
      listStyle: { paddingHorizontal: mediumGutter, paddingTop: largeGutter },
      rowContainer: { marginBottom: largeGutter, width: '100%', borderRadius: 6, overflow: 'hidden' },
      previewImageWidth: variable('sizes.window.width') - 30,
      contentContainer: {
        backgroundColor: variable('challengeListItemBackgroundColor'),
        paddingVertical: largeGutter,
        paddingHorizontal: mediumGutter,
        alignItems: 'center',
      },
      title: { fontSize: 24, marginBottom: mediumGutter },
      htmlDescription: { tags: { p: { textAlign: 'center' } } },
      button: { view: { marginTop: 24, marginBottom: mediumGutter }, text: { fontSize } },
      divider: { borderWidth: 0, borderBottomWidth: 1, borderBottomColor: adaptColor(0.1, backgroundColor), marginTop: 9 },
      dateText: {
        fontSize: fontSize * 0.9,
        color: adaptColor(-0.4, color),
        backgroundColor: adaptColor(-0.45, backgroundColor),
      },
      progress: {
        container: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginVertical: mediumGutter },
        text: { fontSize: fontSize * 1.1 },
      },
      completedText: { color: variable('featuredColor'), fontSize, textAlign: 'center' },
    },
  }
}
