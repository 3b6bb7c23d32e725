import { Screen, Spinner } from '@app/kit'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { t } from '../texts'
import { useSettings } from './useSettings'

/** Replaces a screen that can't be drawn without the client's settings. Shows that they are loading, or offers a retry. */
export function MissingSettings() {
  const { hasFailed, tryAgain } = useSettings()
  return (
    <Screen testID="screen.missingSettings">
      {hasFailed ? <LoadFailure message={t('settingsMissing')} onRetry={tryAgain} /> : <Spinner styleName="xl-gutter-top" />}
    </Screen>
  )
}
