import { View } from '@app/kit'
import { HeaderLeft } from 'brivola.navigation/app/header/HeaderLeft'
import { useLayoutEffect, useState } from 'react'
import type { ImageRequireSource } from 'react-native'
import { GenericNavigationBarItem, globalNavigationBarItems } from '../navigation/headerItems'
import { FILTER_OFF_ICON } from '../pictures/packaged'

interface FilterButton {
  hasFilters: boolean
  text: string
  position?: 'left' | 'right'
  /** While the panel is open. */
  openIcon?: ImageRequireSource
}

/** Opens and closes a list's panel of filters from the header, beside what stands there anyway. */
export function useFilterButton(
  navigation: { setOptions(options: object): void },
  { hasFilters, text, position = 'left', openIcon = FILTER_OFF_ICON }: FilterButton,
) {
  const [isFilterCollapsed, setCollapsed] = useState(true)
  const [toggleFilter] = useState(() => () => setCollapsed(isCollapsed => !isCollapsed))
  useLayoutEffect(() => {
    if (!hasFilters) return
    const button = (
      <GenericNavigationBarItem
        nodeName="IconNode"
        text={text}
        iconName="filter_icon"
        iconRestProps={{ iconPath: isFilterCollapsed ? FILTER_OFF_ICON : openIcon }}
        action={{ handler: toggleFilter }}
      />
    )
    const drawLeft = (props: object) => (
      <View styleName="horizontal v-center">
        <HeaderLeft {...props} navigation={navigation as any} />
        {button}
      </View>
    )
    const drawRight = (props: object) => (
      <View styleName="horizontal v-center">
        {globalNavigationBarItems().headerRight?.(props)}
        {button}
      </View>
    )
    navigation.setOptions(position === 'left' ? { headerLeft: drawLeft } : { headerRight: drawRight })
  }, [navigation, hasFilters, text, position, isFilterCollapsed, openIcon, toggleFilter])
  return { isFilterCollapsed, toggleFilter }
}
