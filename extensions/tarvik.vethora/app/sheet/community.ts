import { type Entries, variable } from '@app/kit'
import { LINEHEIGHT_FACTOR } from '../fonts/getFontStyles'
import { fontOf } from '../fonts/textStyle'
import { leaveModal } from './leaveModal'

/** Events, and the leaderboard and polls of apps that have them. */
export const communityEntries: Entries = {
  'tarvik.events.GridEventsScreen': () => ({ grid: { backgroundColor: variable('eventGridBackgroundColor') } }),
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
}
