import type { AlertButton } from '@app/device/alert/types'
import { Text } from '@app/kit'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { ext } from '../names'
import { t } from '../texts'

const historyButton = (onPress?: () => void) => ({
  text: t('activityFeedScreen.tabRouteTitle.all'),
  onPress() {
    onPress?.()
    navigateTo(ext('ActivityFeedScreen'))
  },
})

/**
 * Returns the buttons of an alert about a request. `offersHistory` adds one that opens the customer's history, where they can check
 * whether this request or an earlier one has succeeded. Some clients' menus have no link to it.
 */
export const buttonsFor = (offersHistory: boolean, onPress?: () => void): AlertButton[] =>
  offersHistory ? [{ text: 'OK', style: 'cancel', onPress }, historyButton(onPress)] : [{ text: 'OK', onPress }]

/** The same button for dialogs. `close` closes the dialog, which would cover the history. */
export function HistoryButton({ close }: { close: () => void }) {
  const { text, onPress } = historyButton(close)
  return (
    <VrelButton
      testID="button.history"
      styleName="general md-vrel-button secondary"
      viewStyle={{ marginTop: 10 }}
      onPress={onPress}
    >
      <Text>{text}</Text>
    </VrelButton>
  )
}
