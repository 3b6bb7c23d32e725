import { EmptyStateView, Screen, Spinner } from '@app/kit'
import { LoadFailure } from '../../LoadFailure'
import { t } from '../../texts'
import { useBountyLoad } from './useBounty'

/** In place of a reward that is not there yet, could not be loaded, or is none. */
export function MissingBounty({ reload }: { reload: () => void }) {
  const { isLoading, hasFailed } = useBountyLoad()
  return (
    <Screen>
      {isLoading ? (
        <Spinner styleName="xl-gutter-top" size="large" />
      ) : hasFailed ? (
        <LoadFailure testID="reward.error" onRetry={reload} />
      ) : (
        <EmptyStateView testID="reward.missing" icon="error" message={t('bountyDetailsScreen.rewardNotAvailable')} />
      )}
    </Screen>
  )
}
