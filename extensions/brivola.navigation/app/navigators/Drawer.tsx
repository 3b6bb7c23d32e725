import { bindStyle, TouchableOpacity } from '@app/kit'
import { DrawerContentScrollView, useDrawerStatus } from '@react-navigation/drawer'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { titleOfItem } from '../items/itemTitle'
import { NavigationBaseItem, type NavigationItemProps } from '../items/NavigationBaseItem'
import { ext } from '../names'
import { getCurrentRoute } from '../routing/container'
import { getRouteParams } from '../routing/routeParams'
import { pressShortcut, routeNameOf } from './pressShortcut'

const DrawerItem = bindStyle(ext('DrawerItem'), ({ selected }: { selected?: boolean }) => (selected ? 'selected' : ''))(
  ({ selected, ...props }: NavigationItemProps & { selected?: boolean }) => (
    <TouchableOpacity
      accessibilityRole="menuitem"
      accessibilityLabel={titleOfItem(props.shortcut)}
      accessibilityState={{ selected: Boolean(selected) }}
      testID={`drawerItem.${props.shortcut.id}`}
      style={props.style.item}
      onPress={() => props.onPress?.(props.shortcut)}
    >
      {NavigationBaseItem.renderIcon(props)}
      {NavigationBaseItem.renderText(props)}
    </TouchableOpacity>
  ),
)

interface DrawerProps {
  parentShortcut: Shortcut
  hiddenShortcuts: string[]
  [contentProp: string]: any
}

/** The closed drawer lies beside the window: a browser's keyboard and screen reader must not get there. */
const reach = (isOpen: boolean): object => ({
  visibility: isOpen ? 'visible' : 'hidden',
  transitionProperty: 'visibility',
  transitionDuration: '300ms',
})

/** The list of the root shortcut's children. */
export function Drawer({ parentShortcut, hiddenShortcuts, ...contentProps }: DrawerProps) {
  const current = getRouteParams({ route: getCurrentRoute() }).shortcut?.navigationCanonicalName
  const isOpen = useDrawerStatus() === 'open'
  const children = (parentShortcut.children ?? []).filter(({ id }) => !hiddenShortcuts.includes(id))
  return (
    <DrawerContentScrollView {...contentProps} style={reach(isOpen)}>
      {children.map(child => (
        <DrawerItem
          key={routeNameOf(child)}
          {...parentShortcut.screens?.[0]?.settings}
          shortcut={child}
          selected={child.navigationCanonicalName === current}
          onPress={pressShortcut}
        />
      ))}
    </DrawerContentScrollView>
  )
}
