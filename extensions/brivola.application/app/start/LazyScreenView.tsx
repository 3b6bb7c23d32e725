import { isOutdated } from '@app/device/restart'
import type { StandInProps } from '@app/framework'
import { EmptyStateView, Screen, Spinner, Text, TouchableOpacity, View } from '@app/kit'
import { restartApp } from '../restart/restartApp'
import { t } from '../texts'

/** Once a newer version has taken the place of this one, a screen that was never open comes only with a new start. */
const tryAgain = async (retry: () => void) => ((await isOutdated()) ? restartApp() : retry())

/** What a screen shows while its code is loaded, and what stands in for a screen or a part that cannot be shown. */
export function LazyScreenView({ failed, broken, isPart, retry, close }: StandInProps) {
  if (isPart) return <BrokenPart retry={retry} close={close} />
  if (!failed) {
    return (
      <Screen testID="screen.loading">
        <View styleName="flexible vertical v-center h-center">
          <Spinner />
        </View>
      </Screen>
    )
  }
  const message = broken ? t('screenFailedMessage') : t('networkErrorMessage')
  return (
    <Screen testID="screen.failed">
      <EmptyStateView icon="error" message={message} retryButtonTitle={t('tryAgainButton')} onRetry={() => tryAgain(retry)} />
    </Screen>
  )
}

/** Small, since it may stand between other parts; a dialog can still be left. */
const BrokenPart = ({ retry, close }: Pick<StandInProps, 'retry' | 'close'>) => (
  <View styleName="h-center md-gutter" testID="part.failed">
    <Text styleName="h-center">{t('partFailedMessage')}</Text>
    <TouchableOpacity testID="part.retry" accessibilityRole="button" styleName="sm-gutter" onPress={retry}>
      <Text styleName="bold-font">{t('tryAgainButton')}</Text>
    </TouchableOpacity>
    {close && (
      <TouchableOpacity testID="part.close" accessibilityRole="button" styleName="sm-gutter" onPress={close}>
        <Text>{t('closeButton')}</Text>
      </TouchableOpacity>
    )}
  </View>
)
