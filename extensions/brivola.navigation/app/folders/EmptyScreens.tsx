import { bindStyle, EmptyStateView, Screen } from '@app/kit'
import { t as applicationText } from 'brivola.application/app/texts'
import { ext } from '../names'
import { t } from '../texts'

/** The app as a whole has nothing to open. */
export const NoScreens = bindStyle(ext('NoScreens'))(() => (
  <Screen styleName="paper" testID="screen.noScreens">
    <EmptyStateView message={t('noScreensMessage')} />
  </Screen>
))

/** One shortcut has nothing in it. */
export const NoContent = bindStyle(ext('NoContent'))<{ title?: string }>(_props => (
  <Screen styleName="paper" testID="screen.noContent">
    <EmptyStateView message={applicationText('preview.noContentErrorMessage')} />
  </Screen>
))
