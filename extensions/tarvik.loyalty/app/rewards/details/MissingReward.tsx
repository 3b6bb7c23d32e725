import { EmptyStateView, Screen, Spinner } from '@app/kit'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { useSelector } from 'brivola.redux/app/state'
import { OfflineModeScreen } from 'tarvik.vrelmont/app/offline/OfflineModeScreen'
import { getIsInternetAvailable } from 'tarvik.vrelmont/app/state/selectors'
import { t } from '../../texts'
import { useRewardLoad } from './useReward'

/** Shown in place of a reward that is still loading, couldn't be loaded, or doesn't exist. */
export function MissingReward({ reload }: { reload: () => void }) {
  const { isLoading, hasFailed } = useRewardLoad()
  const isOnline = useSelector(getIsInternetAvailable) === true
  if (!isOnline) return <OfflineModeScreen />
  return (
    <Screen>
      {isLoading ? (
        <Spinner styleName="xl-gutter-top" size="large" />
      ) : hasFailed ? (
        <LoadFailure testID="reward.error" onRetry={reload} />
      ) : (
        <EmptyStateView
          testID="reward.missing"
          icon="error"
          message={t('bountyDetailsScreen.rewardNotAvailable')}
          onRetry={reload}
        />
      )}
    </Screen>
  )
}
