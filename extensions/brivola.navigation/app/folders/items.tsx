import { Icon, ImageBackground, type Style, type Styled, TouchableOpacity, View } from '@app/kit'
import { AnalyticsEvents, AnalyticsManager } from 'brivola.analytics/app/AnalyticsManager'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { useSelector } from 'brivola.redux/app/state'
import { resolveIconSource } from 'brivola.theme/app/icons'
import type { ReactNode } from 'react'
import { NavigationBaseItem, type NavigationItemProps, titleOfItem } from '../items/NavigationBaseItem'
import { getNavigationItemConfig } from '../items/navigationItem'
import { pressShortcut } from '../navigators/pressShortcut'

function pressFolderItem(shortcut: Shortcut) {
  const { id, canonicalName, title } = shortcut
  AnalyticsManager.notify({ eventName: AnalyticsEvents.NAV_SUB_ITEM_CLICK, payload: { id, canonicalName, title } })
  pressShortcut(shortcut)
}

interface FolderItemContainerProps {
  style?: Style
  styleName?: string
  shortcutId?: string
  accessibilityLabel?: string
  backgroundImageUrl?: string
  /** Puts the item's background colour on top of its picture, so that the title stays readable. */
  isShaded?: boolean
  onPress?: () => void
  children: ReactNode
}

/** The pressable box around every folder item. */
export function FolderItemContainer(given: FolderItemContainerProps) {
  const { style, shortcutId, backgroundImageUrl, isShaded, children, ...props } = given
  const { backgroundImage: _, ...cell } = style ?? {}
  const source = backgroundImageUrl && resolveIconSource(backgroundImageUrl)
  return (
    <TouchableOpacity {...props} accessible={Boolean(shortcutId)} accessibilityRole="button" testID={shortcutId} style={cell}>
      {source ? (
        <ImageBackground styleName="fill-parent" source={source}>
          {isShaded ? <View styleName="fill-parent" style={{ backgroundColor: cell.backgroundColor }} /> : null}
        </ImageBackground>
      ) : null}
      {children}
    </TouchableOpacity>
  )
}

interface FolderItemProps extends NavigationItemProps {
  styleName?: string
}

const container = ({ shortcut, style, styleName, navigationItemConfig }: FolderItemProps) => ({
  style: style.item,
  styleName,
  shortcutId: shortcut.id,
  accessibilityLabel: titleOfItem(shortcut, navigationItemConfig?.title),
  onPress: () => pressFolderItem(shortcut),
})

/** A card or tile with the entry's own picture behind its title. */
export function PictureItem({
  layout,
  showBackground,
  ...props
}: FolderItemProps & { layout: string; showBackground?: boolean }) {
  const { normalIconUrl } = NavigationBaseItem.getShortcutLayoutSettings(layout, props)
  return (
    <FolderItemContainer
      {...container(props)}
      backgroundImageUrl={showBackground ? normalIconUrl : undefined}
      isShaded={props.showText}
    >
      {NavigationBaseItem.renderText(props)}
    </FolderItemContainer>
  )
}

export const IconGridItemCell = (props: FolderItemProps & Styled<'brivola.navigation.IconGrid'>) => (
  <FolderItemContainer {...container(props)}>
    <View style={props.style.iconContainer}>{NavigationBaseItem.renderIcon(props)}</View>
    {NavigationBaseItem.renderText(props)}
  </FolderItemContainer>
)

/** A list row. Unlike other folder items, its badge and title can change while the app runs. */
export function ListItem(given: FolderItemProps & Styled<'brivola.navigation.List' | 'brivola.navigation.GroupedList'>) {
  const props = { ...given, navigationItemConfig: useSelector(state => getNavigationItemConfig(state, given.shortcut.id)) }
  const { style } = props
  return (
    <FolderItemContainer {...container(props)}>
      <View style={style.iconAndTextContainer}>
        {NavigationBaseItem.renderIcon(props)}
        {NavigationBaseItem.renderText(props)}
      </View>
      <View style={style.chevronContainer}>
        <Icon name="right-arrow" style={style.chevron} />
      </View>
    </FolderItemContainer>
  )
}
