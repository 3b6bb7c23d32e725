import { bindStyle, type Styled, scaled, View } from '@app/kit'
import { LIST } from '../names'
import { type Folder, FolderLayout, type FolderProps } from './FolderLayout'
import { homeIndicatorPadding, itemStyleNames, settingsOf, textStyle } from './folderRules'
import { ListItem } from './items'
import { withSubNavigationScreen } from './withSubNavigationScreen'

function Rows({ style, shortcut, folder }: FolderProps & Styled<'brivola.navigation.List'> & { folder: Folder }) {
  const { settings, height, isTabBar } = folder
  const page = {
    paddingTop: scaled(settings.topOffset ?? 0),
    minHeight: height - homeIndicatorPadding(isTabBar),
    ...style.page,
  }
  const rowStyle = { ...style, text: textStyle(style, settings) }
  return (
    <View style={page} styleName={settings.listAlignment}>
      {(shortcut.children ?? []).map((child, index) => (
        <ListItem
          key={`item_${index}`}
          shortcut={child}
          style={rowStyle}
          showText={settings.showText}
          showIcon={settings.showIcon}
        />
      ))}
    </View>
  )
}

export const listStyleNames = (props: object) => {
  const settings = settingsOf(props)
  return `in-item-alignment-${settings.inItemAlignment} ${itemStyleNames(settings)}`
}

const withGround = (props: object) =>
  settingsOf(props).backgroundImage ? listStyleNames(props) : `without-picture ${listStyleNames(props)}`

/** Lists the folder's entries as rows with icon, title and chevron. */
export const FolderList = bindStyle(
  LIST,
  withGround,
)<FolderProps>(props => <FolderLayout {...props}>{folder => <Rows {...props} folder={folder} />}</FolderLayout>)

export default withSubNavigationScreen(FolderList)
