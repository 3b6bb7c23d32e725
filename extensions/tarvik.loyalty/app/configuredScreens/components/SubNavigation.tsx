import { bindStyle, Text, TouchableOpacity, View, withFont } from '@app/kit'
import type { AnyValue } from '@app/resources'
import { NavigationContext } from '@react-navigation/native'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { titleOfItem } from 'brivola.navigation/app/items/NavigationBaseItem'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { withDebounce } from 'brivola.navigation/app/routing/navigate'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { useContext } from 'react'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { ext } from '../../names'

interface SubNavigationProps {
  /** The shortcut that opened this screen. Its children are listed. */
  shortcut?: Partial<Shortcut>
  shouldShowBottomDivider?: boolean
  testID?: string
}

/**
 * Returns a function that opens the screen of a child shortcut: in this screen's stack if possible, or else in the stack that
 * contains all screens.
 */
function useOpenChild() {
  const navigation: AnyValue = useContext(NavigationContext)
  return (child: Shortcut) => {
    const screen = child.screens?.[0]?.canonicalName
    if (!screen) return
    const isInStack = navigation?.getState()?.routeNames?.includes(screen) && typeof navigation.push === 'function'
    if (isInStack) withDebounce(`${screen} ${child.id}`, () => navigation.push(screen, { shortcut: child }))
    else NavigationStacks.openAnother(NAV_APP_SCREENS_STACK, { shortcut: child }, screen)
  }
}

/** Lists the child shortcuts of this screen's shortcut as links. */
export const SubNavigation = bindStyle(ext('SubNavigation'))<SubNavigationProps>(props => {
  const { shortcut, shouldShowBottomDivider = false, testID = 'subNavigation', style } = props
  const open = useOpenChild()
  const children = (shortcut?.children ?? []).filter(Boolean)
  if (!children.length) return null
  const textStyle = withFont(style.itemText)
  return (
    <View testID={testID || undefined}>
      {children.map((child, index) => {
        const title = titleOfItem(child)
        return (
          <View key={child.id} testID={child.id}>
            {index > 0 && <View style={style.divider} />}
            <TouchableOpacity
              testID={`subnavigation.item.${title}`}
              accessibilityRole="button"
              style={style.itemContainer}
              onPress={() => open(child)}
            >
              <Text style={textStyle}>{title}</Text>
              <VrelIcon defaultIcon="right-arrow" style={{ iconStyle: style.icon }} />
            </TouchableOpacity>
          </View>
        )
      })}
      {shouldShowBottomDivider && <View style={style.divider} />}
    </View>
  )
})
