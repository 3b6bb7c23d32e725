import { EmptyStateView } from '@app/kit'
import { t } from '../texts'

interface LoadFailureProps {
  onRetry: () => void
  icon?: string
  testID?: string
}

/** Fills the place of what could not be loaded. */
export const LoadFailure = ({ icon = 'error', ...props }: LoadFailureProps) => (
  <EmptyStateView {...props} icon={icon} message={t('activityFeed.error')} retryButtonTitle={t('sendPointsScreen.list.retry')} />
)
