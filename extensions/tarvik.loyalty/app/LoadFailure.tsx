import { EmptyStateView, Text, TouchableOpacity, View } from '@app/kit'
import { t } from './texts'

interface LoadFailureProps {
  onRetry: () => void
  icon?: string
  testID?: string
}

/** Fills the place of what could not be loaded. */
export const LoadFailure = ({ icon = 'error', ...props }: LoadFailureProps) => (
  <EmptyStateView {...props} icon={icon} message={t('activityFeed.error')} retryButtonTitle={t('sendPointsScreen.list.retry')} />
)

/** The same for a part of a page: under its heading the customer must not read "nothing there". */
export const InlineLoadFailure = ({ onRetry }: { onRetry: () => void }) => (
  <View styleName="h-center md-gutter">
    <Text styleName="h-center">{t('activityFeed.error')}</Text>
    <TouchableOpacity testID="list.retry" accessibilityRole="button" styleName="sm-gutter" onPress={onRetry}>
      <Text styleName="bold-font">{t('sendPointsScreen.list.retry')}</Text>
    </TouchableOpacity>
  </View>
)
