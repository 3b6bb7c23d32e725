import { bindStyle, EmptyStateView, Screen } from '@app/kit'
import { t as applicationText } from 'brivola.application/app/texts'
import { ext } from '../names'
import { t } from '../texts'

/** Shown if the app has no screen to open. */
export const NoScreens = bindStyle(ext('NoScreens'))(() => (
  <Screen styleName="paper" testID="screen.noScreens">
    <EmptyStateView message={t('noScreensMessage')} />
  </Screen>
))

/** Shown if a shortcut has no content. */
export const NoContent = bindStyle(ext('NoContent'))<{ title?: string }>(_props => (
  <Screen styleName="paper" testID="screen.noContent">
    <EmptyStateView message={applicationText('preview.noContentErrorMessage')} />
  </Screen>
))
