import { Icon, View } from '@app/kit'
import { useSelector } from 'brivola.redux/app/state'
import { getNavigationItemConfig } from 'tarvik.vrelmont/app/state/selectors'
import { titleOfItem } from '../items/itemTitle'
import { NavigationBaseItem, type NavigationItemProps } from '../items/NavigationBaseItem'
import { FolderItemContainer } from './FolderItemContainer'
import { pressFolderItem } from './pressFolderItem'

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

/** A card or a tile: the child's own picture behind its title. */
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

export const IconGridItemCell = (props: FolderItemProps) => (
  <FolderItemContainer {...container(props)}>
    <View style={props.style.iconContainer}>{NavigationBaseItem.renderIcon(props)}</View>
    {NavigationBaseItem.renderText(props)}
  </FolderItemContainer>
)

/** The only folder item with badges and titles that change while the app runs. */
export function ListItem(given: FolderItemProps) {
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
