import { bindStyle, Text, TouchableOpacity, View, withFont } from '@app/kit'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { getHiddenShortcuts } from 'brivola.application/app/state/selectors'
import { titleOfItem } from 'brivola.navigation/app/items/NavigationBaseItem'
import { pressShortcut } from 'brivola.navigation/app/navigators/pressShortcut'
import { useSelector } from 'brivola.redux/app/state'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { ext } from '../../names'

interface SubNavigationProps {
  /** The shortcut that opened this screen. Its children are listed. */
  shortcut?: Partial<Shortcut>
  shouldShowBottomDivider?: boolean
  testID?: string
}

/** Lists the child shortcuts of this screen's shortcut as links. */
export const SubNavigation = bindStyle(ext('SubNavigation'))<SubNavigationProps>(props => {
  const { shortcut, shouldShowBottomDivider = false, testID = 'subNavigation', style } = props
  const hiddenShortcuts = useSelector(getHiddenShortcuts)
  const children = (shortcut?.children ?? []).filter(child => child && !hiddenShortcuts.includes(child.id))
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
              onPress={() => pressShortcut(child)}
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
