import { EmptyStateView, Screen, Spinner, View } from '@app/kit'
import { t } from '../texts'

/** What a screen shows while its code is loaded, and when that has failed. */
export const LazyScreenView = ({ failed, retry }: { failed: boolean; retry: () => void }) => (
  <Screen testID={failed ? 'screen.failed' : 'screen.loading'}>
    {failed ? (
      <EmptyStateView icon="error" message={t('networkErrorMessage')} retryButtonTitle={t('tryAgainButton')} onRetry={retry} />
    ) : (
      <View styleName="flexible vertical v-center h-center">
        <Spinner />
      </View>
    )}
  </Screen>
)
