import type { FallbackProps } from '@app/framework'
import { Button, Screen, Spinner, Text, View } from '@app/kit'
import { LoadFailure } from '../LoadFailure'
import { restartApp } from '../restart/restartApp'
import { t } from '../texts'

/** Shown while a screen's code is loading, or if the screen or a part of it can't be shown. */
export function LazyScreenView({ failure, isPart, retry, close }: FallbackProps) {
  if (isPart) {
    return (
      <View testID="part.failed" styleName={close ? 'sm-gutter-bottom' : ''}>
        <Failure {...{ failure, isPart, retry }} />
        {close && (
          <Button styleName="clear" testID="part.close" style={{ alignSelf: 'center' }} onPress={close}>
            <Text>{t('closeButton')}</Text>
          </Button>
        )}
      </View>
    )
  }
  return (
    <Screen testID={failure ? 'screen.failed' : 'screen.loading'}>
      {failure ? (
        <Failure {...{ failure, retry }} />
      ) : (
        <View styleName="flexible vertical v-center h-center">
          <Spinner />
        </View>
      )}
    </Screen>
  )
}

function Failure({ failure, isPart, retry }: Omit<FallbackProps, 'close'>) {
  // Restarts only when the customer presses the button, because they may be in the middle of something on another screen.
  if (failure === 'outdated') {
    return (
      <LoadFailure isPart={isPart} message={t('newVersionMessage')} retryButtonTitle={t('restartButton')} onRetry={restartApp} />
    )
  }
  const message = failure === 'unreachable' ? 'networkErrorMessage' : isPart ? 'partFailedMessage' : 'screenFailedMessage'
  return <LoadFailure isPart={isPart} message={t(message)} onRetry={retry} />
}
