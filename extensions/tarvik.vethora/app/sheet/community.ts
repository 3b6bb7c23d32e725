import { include, type Style, variable } from '@app/kit'
import { LINEHEIGHT_FACTOR } from '../fonts/getFontStyles'
import { fontOf } from '../fonts/textStyle'

/** Events, and the leaderboard for apps that have one. */
export function communityEntries(): Style {
  const highlightRowColor = variable('highlightRowBackgroundColor')
  const modalTextColor = variable('modalTextColor')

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
      optOutModal: {
        modalContainer: { [include]: ['modalContainer'] },
        modalInnerContainer: { [include]: ['modalInnerContainer'] },
        modalTitle: { marginTop: 25, color: modalTextColor },
        leaveButton: {
          marginTop: 30,
          width: '60%',
          marginLeft: -15,
          color: variable('modalBackgroundColor'),
          textAlign: 'center',
        },
        leaveButtonText: { color: modalTextColor },
      },
    },
  }
}
