import { type NavigationProp, useNavigation, useRoute } from '@react-navigation/native'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { getCurrentRoute, goBack } from 'brivola.navigation/app/routing/container'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { ext } from './names'

type Navigation = Pick<NavigationProp<Record<string, object | undefined>>, 'getState' | 'getParent'>

/** In a stack. Back from a tab would lead to another tab, which has nothing to do with receipts. */
function hasScreenBelow(navigation: Navigation): boolean {
  const { type, index } = navigation.getState()
  const parent = navigation.getParent<Navigation>()
  return (type === 'stack' && index > 0) || (parent !== undefined && hasScreenBelow(parent))
}

/** Where the customer gets to when he is through with a receipt. */
export function useReceiptFlow() {
  const navigation = useNavigation<ScreenProps['navigation']>()
  const { key } = useRoute()
  const isInFront = () => getCurrentRoute()?.key === key

  /** Not when whoever opened the screen has closed it already: that would take the screen below, too. */
  function stepBack() {
    if (isInFront() && hasScreenBelow(navigation)) goBack()
  }

  /** Returns to where the receipt was begun: the archive, the choice of ways to send one, or the screen before all of them. */
  function finish(isOpenInNavStack = false) {
    if (!isInFront()) return
    const names = navigation.getState().routes.map(({ name }) => name)
    const archive = names.lastIndexOf(ext('ReceiptArchiveListScreen'))
    const start = archive < 0 ? names.lastIndexOf(ext('InvoiceStartScreen')) : archive
    // Another screen of the stack that a scanner was opened from, such as one that the client has put together.
    const below = start < 0 && isOpenInNavStack ? names.findLastIndex(name => !name.startsWith(ext(''))) : start
    if (below >= 0) navigation.pop(names.length - 1 - below)
    else if (isOpenInNavStack) NavigationStacks.closeStack(NAV_APP_SCREENS_STACK)
    else navigation.popToTop()
  }
  return { isInFront, stepBack, finish }
}
