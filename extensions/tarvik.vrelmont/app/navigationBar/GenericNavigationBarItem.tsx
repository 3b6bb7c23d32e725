import { bindStyle } from '@app/kit'
import { useSelector } from 'brivola.redux/app/state'
import { isAuthenticated } from 'tarvik.auth/app/state/selectors'
import { ext } from '../names'
import { navigationItemsMapping } from './nodes'
import { type NavigateAction, openScreenOfItem } from './openScreenOfItem'

export interface GenericNavigationBarItemProps {
  nodeName: string
  action: NavigateAction | { type?: string; handler?: () => void }
  userRequired?: boolean
  [nodeProp: string]: any
}

/** A button in a header, as settings or a screen describe it. */
export const GenericNavigationBarItem = bindStyle(ext('GenericNavigationBarItem'))((props: GenericNavigationBarItemProps) => {
  const { nodeName, action, userRequired = false, ...nodeProps } = props
  const isSignedIn = useSelector(isAuthenticated)
  const Node = Object.hasOwn(navigationItemsMapping, nodeName ?? '') ? navigationItemsMapping[nodeName] : undefined
  if (!Node || (userRequired && !isSignedIn)) return null

  function press() {
    if (action?.type === 'navigate') openScreenOfItem(action as NavigateAction)
    else if (action && 'handler' in action && typeof action.handler === 'function') action.handler()
  }
  return <Node {...nodeProps} onPress={press} />
})
