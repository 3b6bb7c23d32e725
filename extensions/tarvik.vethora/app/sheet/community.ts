import { centredText, type Entries, fontOf, include, LINEHEIGHT_FACTOR, type Style, sized, variable } from '@app/kit'
import { StyleSheet } from 'react-native'
import { adaptColor } from '../colours/adaptColor'
import { leaveModal, shadedBackground, underline } from './shared'

const centredParagraphs = (more: Style = {}) => ({ tags: { p: { textAlign: 'center', ...more } } })

const texts = () => ({ ratingsTitle: centredText('title'), ratingsText: { ...centredText('text'), padding: 5 } })

const content = () => ({ flexDirection: 'column', justifyContent: 'space-between', backgroundColor: variable('backgroundColor') })

/** Styles of events, ratings, leaderboard, polls, check-in and challenges. */
export const communityEntries = {
  'tarvik.events.EventsScreen': () => ({ eventDetails: {}, list: {}, grid: {} }),
  'tarvik.events.GridEventsScreen': () => ({
    eventDetails: {},
    list: {},
    grid: { backgroundColor: variable('eventGridBackgroundColor') },
  }),
  'tarvik.leaderboard.LeaderboardScreen': () => ({
    highlightRow: { backgroundColor: variable('highlightRowBackgroundColor') },
    highlightText: {
      ...fontOf('highlightText'),
      color: variable('highlightText.color'),
      fontSize: variable('highlightText.fontSize'),
      lineHeight: variable('highlightText.fontSize') * LINEHEIGHT_FACTOR,
    },
    overlayColor: variable('paperColor'),
    highlightOverlayColor: variable('highlightRowBackgroundColor'),
    optOutModal: { ...leaveModal(), leaveButtonText: { color: variable('modalTextColor') } },
  }),
  'tarvik.poll.PollResultScreen': () => ({
    progressBarColor: variable('primaryButtonBackgroundColor'),
    rankStyle: { color: variable('primaryButtonText.color'), maxWidth: 40 },
  }),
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
  'tarvik.ratings.RatingInlineView': () => {
    const color = variable('text.color')
    return {
      ...texts(),
      mainContent: { ...content(), flexGrow: 1 },
      ratingsSubtitle: centredText('subtitle'),
      ratingsFeedbackBox: {
        style: {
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
} satisfies Entries

/** Styles of a challenge, both in the list and on its own screen. */
function challengeTexts() {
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
