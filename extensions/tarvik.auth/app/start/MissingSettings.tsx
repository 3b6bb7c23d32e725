import { Screen, Spinner } from '@app/kit'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { t } from '../texts'
import { useSettings } from './useSettings'

/** In place of a screen that nobody can draw without the client's settings: they are on their way, or asked for once more. */
export function MissingSettings() {
  const { hasFailed, tryAgain } = useSettings()
  return (
    <Screen testID="screen.missingSettings">
      {hasFailed ? <LoadFailure message={t('settingsMissing')} onRetry={tryAgain} /> : <Spinner styleName="xl-gutter-top" />}
    </Screen>
  )
}
