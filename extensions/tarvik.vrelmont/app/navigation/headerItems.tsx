import { ErrorBoundary, getExtension } from '@app/framework'
import { type AnyComponent, type AnyProps, bindStyle, View } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { isAuthenticated } from 'brivola.application/app/customer/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { getStore } from 'brivola.redux/app/store'
import type { ReactNode } from 'react'
import { ext } from '../names'
import { navigationItemsMapping } from './headerNodes'
import { type NavigateAction, openScreenOfItem } from './openScreenOfItem'

export interface GenericNavigationBarItemProps extends AnyProps {
  nodeName: string
  action: NavigateAction | { type?: string; handler?: () => void }
  userRequired?: boolean
}

/** A header button, as defined by the client's settings or by a screen. */
export const GenericNavigationBarItem = bindStyle(ext('GenericNavigationBarItem'))<GenericNavigationBarItemProps>(props => {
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

type HeaderItem = (headerProps: object) => ReactNode

/** An item that the client's settings add to every header. */
export interface NavigationBarItem {
  extension?: string
  props?: AnyProps
}

/** Extensions that have a header button of their own, and the button's name. */
const ownItems = new Map([
  ['tarvik.locations', 'MapNavigationBarItem'],
  ['tarvik.loyalty', 'AccountNavigationBarItem'],
])

export function getNavBarItemComponent(item?: NavigationBarItem): HeaderItem | undefined {
  if (!item || !Object.keys(item).length) return undefined
  const { extension = '', props = {} } = item
  const ownName = ownItems.get(extension)
  const Own = ownName && getExtension<Record<string, AnyComponent | undefined>>(extension)?.[ownName]
  const draw: HeaderItem = headerProps =>
    Own ? (
      <Own {...props} {...headerProps} />
    ) : (
      <GenericNavigationBarItem {...(props as GenericNavigationBarItemProps)} {...headerProps} styleName="tight" />
    )
  return headerProps => <ErrorBoundary fallback={null}>{draw(headerProps)}</ErrorBoundary>
}

const GAP = 8

function itemsOf(side: 'left' | 'right'): HeaderItem | undefined {
  const settings = getVrelSettings(getStore().getState(), 'navigation') ?? {}
  const list = settings[`navigation_bar_${side}_components`]
  if (!Array.isArray(list)) return getNavBarItemComponent(settings[`navigation_bar_${side}_component`])
  const items = list.map(getNavBarItemComponent)
  return headerProps => (
    <View styleName="horizontal v-center">
      {items.map((renderItem, index) => (
        <View key={index} style={{ marginLeft: index ? GAP : 0 }}>
          {renderItem?.(headerProps)}
        </View>
      ))}
    </View>
  )
}

/** Returns the items that the client's settings add to every header. */
export function globalNavigationBarItems(): { headerLeft?: HeaderItem; headerRight?: HeaderItem } {
  const [headerLeft, headerRight] = [itemsOf('left'), itemsOf('right')]
  return { ...(headerLeft && { headerLeft }), ...(headerRight && { headerRight }) }
}
