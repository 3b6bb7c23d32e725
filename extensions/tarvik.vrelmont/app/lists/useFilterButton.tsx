import { View } from '@app/kit'
import { HeaderLeft } from 'brivola.navigation/app/header/HeaderLeft'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { type ReactNode, useLayoutEffect, useState } from 'react'
import type { ImageRequireSource } from 'react-native'
import { FILTER_OFF_ICON } from 'tarvik.core-ui/app/pictures/packaged'
import { GenericNavigationBarItem, globalNavigationBarItems } from '../navigation/headerItems'

interface FilterButton {
  hasFilters: boolean
  text: string
  /** "left" or "right". Any other value means no button. */
  position?: string
  /** Shown while the panel is open. */
  openIcon?: ImageRequireSource
  closedIcon?: ImageRequireSource
  /** Hides the button, for example while a map replaces the list. */
  isHidden?: boolean
  /** Replaces the client's own item at the right end of the header. */
  rightItem?: ReactNode
}

/** Adds a button to the header that opens and closes a list's filter panel. The header's other items stay. */
export function useFilterButton(navigation: { setOptions(options: object): void }, options: FilterButton) {
  const { hasFilters, text, position = 'left', isHidden = false, rightItem } = options
  const { openIcon = FILTER_OFF_ICON, closedIcon = FILTER_OFF_ICON } = options
  const [isFilterCollapsed, setCollapsed] = useState(true)
  const [toggleFilter] = useState(() => () => setCollapsed(isCollapsed => !isCollapsed))
  useLayoutEffect(() => {
    const button = hasFilters && !isHidden && (
      <GenericNavigationBarItem
        nodeName="IconNode"
        text={text}
        iconName="filter_icon"
        iconRestProps={{ iconPath: isFilterCollapsed ? closedIcon : openIcon }}
        action={{ handler: toggleFilter }}
      />
    )
    const drawLeft = (props: object) => (
      <View styleName="horizontal v-center">
        <HeaderLeft {...props} navigation={navigation as ScreenProps['navigation']} />
        {button}
      </View>
    )
    const drawRight = (props: object) => (
      <View styleName="horizontal v-center">
        {rightItem === undefined && globalNavigationBarItems().headerRight?.(props)}
        {position === 'right' && button}
        {rightItem}
      </View>
    )
    navigation.setOptions({
      ...(hasFilters && position === 'left' && { headerLeft: drawLeft }),
      ...(((hasFilters && position === 'right') || rightItem !== undefined) && { headerRight: drawRight }),
    })
  }, [navigation, hasFilters, text, position, isHidden, rightItem, isFilterCollapsed, openIcon, closedIcon, toggleFilter])
  return { isFilterCollapsed, toggleFilter }
}
