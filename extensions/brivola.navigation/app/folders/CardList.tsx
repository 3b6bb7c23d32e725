import { bindStyle, type Styled, View } from '@app/kit'
import { CARD_LIST } from '../names'
import { type Folder, FolderLayout, type FolderProps } from './FolderLayout'
import { textStyle } from './folderRules'
import { PictureItem } from './items'
import { withSubNavigationScreen } from './withSubNavigationScreen'

const NO_TEXT = 'noText'

function Cards({ style, shortcut, folder }: FolderProps & Styled<'brivola.navigation.CardList'> & { folder: Folder }) {
  const { settings, width, height } = folder
  const { heights, ...item } = style.item ?? {}
  const gutter = `${settings.itemGutter}-gutter`
  const itemStyle = {
    ...style,
    text: textStyle(style, settings),
    item: { ...item, height: width * (heights?.[settings.cardHeight ?? ''] ?? 1) },
  }
  return (
    <View style={{ minHeight: height, ...style.page }} styleName={`${gutter} ${settings.isFullWidth ? 'full-width' : ''}`}>
      {(shortcut.children ?? []).map((child, index) => (
        <PictureItem
          key={`item_${index}`}
          layout="cardList"
          shortcut={child}
          style={itemStyle}
          styleName={`${settings.itemText} ${gutter}`}
          showText={settings.itemText !== NO_TEXT}
          showBackground={settings.backgroundImagesEnabled}
        />
      ))}
    </View>
  )
}

/** Lists the folder's entries as cards of full width. */
const CardList = bindStyle(CARD_LIST)<FolderProps>(props => (
  <FolderLayout {...props}>{folder => <Cards {...props} folder={folder} />}</FolderLayout>
))

export default withSubNavigationScreen(CardList)
