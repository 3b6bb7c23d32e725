import { type Style, variable } from '@app/kit'
import { LINEHEIGHT_FACTOR } from '../fonts/getFontStyles'
import { fontOf } from '../fonts/textStyle'
import { leaveModal } from './leaveModal'

/** Events, and the leaderboard and polls of apps that have them. */
export function communityEntries(): Style {
  const highlightRowColor = variable('highlightRowBackgroundColor')

  return {
    'tarvik.events.GridEventsScreen': { grid: { backgroundColor: variable('eventGridBackgroundColor') } },
    'tarvik.leaderboard.LeaderboardScreen': {
      highlightRow: { backgroundColor: highlightRowColor },
      highlightText: {
        ...fontOf('highlightText'),
        color: variable('highlightText.color'),
        fontSize: variable('highlightText.fontSize'),
        lineHeight: variable('highlightText.fontSize') * LINEHEIGHT_FACTOR,
      },
      overlayColor: variable('paperColor'),
      highlightOverlayColor: highlightRowColor,
      optOutModal: { ...leaveModal(), leaveButtonText: { color: variable('modalTextColor') } },
    },
    'tarvik.poll.PollResultScreen': {
      progressBarColor: variable('primaryButtonBackgroundColor'),
      rankStyle: { color: variable('primaryButtonText.color'), maxWidth: 40 },
    },
  }
}
