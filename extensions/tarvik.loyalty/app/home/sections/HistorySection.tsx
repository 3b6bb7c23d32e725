/*
 * Shows a link to the activity feed at the end of a divider line, if the settings place the feed
 * on the loyalty screen.
 */
import { Divider, Text, TouchableOpacity, variable } from '@app/kit'
import { useSelector } from 'brivola.redux/app/state'
import { LINEHEIGHT_FACTOR } from 'tarvik.vethora/app/fonts/getFontStyles'
import { hasScreen } from 'tarvik.vrelmont/app/navigation/screensOfShortcuts'
import { ext } from '../../names'
import { t } from '../../texts'
import type { SectionProps } from '../types'

/** Leads to how the customer came by his points. */
export function HistorySection({ home }: SectionProps) {
  const hasOwnTab = useSelector(state => hasScreen(state, ext('ActivityFeedScreen')))
  const { showActivityFeed, serverOrder } = home.features
  // All three conditions must hold: the feed is on, its location is 'loyalty', and it has no tab
  // of its own. A server order lifts only the last one, so a client with both tab and server order
  // sees the link too.
  if (!showActivityFeed || home.screen.activityFeedLocation !== 'loyalty' || (!serverOrder && hasOwnTab)) return null
  return (
    <TouchableOpacity testID="button.activityFeed" accessibilityRole="button" onPress={home.openActivityFeed}>
      <Divider styleName="line" />
      <Text
        testID="loyalty.bottom"
        styleName="h-center lg-gutter-bottom lg-gutter-top"
        style={{ lineHeight: variable('text.fontSize') * LINEHEIGHT_FACTOR }}
      >
        {t('activityFeedCaption')}
      </Text>
    </TouchableOpacity>
  )
}
