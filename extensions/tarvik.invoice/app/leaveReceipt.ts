import { useNavigation, useRoute } from '@react-navigation/native'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { getCurrentRoute, goBack } from 'brivola.navigation/app/routing/container'
import { hasScreenBelow } from 'brivola.navigation/app/routing/hasScreenBelow'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { ext } from './names'

/** Returns functions for closing the screens on which customers send a receipt. */
export function useLeaveReceipt() {
  const navigation = useNavigation<ScreenProps['navigation']>()
  const { key } = useRoute()
  const isInFront = () => getCurrentRoute()?.key === key

  /** Goes back one screen. Does nothing if this screen is already closed: going back would then close another screen. */
  function stepBack() {
    if (isInFront() && hasScreenBelow(navigation)) goBack()
  }

  /** Returns to the receipt archive or to the start screen for receipts. If neither is open, closes all receipt screens. */
  function finish(isOpenInNavStack = false) {
    if (!isInFront()) return
    const names = navigation.getState().routes.map(({ name }) => name)
    const archive = names.lastIndexOf(ext('ReceiptArchiveListScreen'))
    const start = archive < 0 ? names.lastIndexOf(ext('InvoiceStartScreen')) : archive
    // If another screen of this stack has opened the scanner, returns to that screen.
    const below = start < 0 && isOpenInNavStack ? names.findLastIndex(name => !name.startsWith(ext(''))) : start
    if (below >= 0) navigation.pop(names.length - 1 - below)
    else if (isOpenInNavStack) NavigationStacks.closeStack(NAV_APP_SCREENS_STACK)
    else navigation.popToTop()
  }
  return { isInFront, stepBack, finish }
}
