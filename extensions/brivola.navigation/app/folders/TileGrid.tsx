import { bindStyle, GridRow, groupRows, type Styled, View } from '@app/kit'
import { TILE_GRID } from '../names'
import { type Folder, FolderLayout, type FolderProps } from './FolderLayout'
import { textStyle } from './folderRules'
import { PictureItem } from './items'
import { withSubNavigationScreen } from './withSubNavigationScreen'

const NO_TEXT = 'noText'
const NO_GUTTER = 'noGutter'
const ROW_COUNT = 2

function Tiles({ style, shortcut, folder }: FolderProps & Styled<'brivola.navigation.TileGrid'> & { folder: Folder }) {
  const { settings, height } = folder
  const { itemText, itemGutter = NO_GUTTER } = settings
  const gutter = itemGutter === NO_GUTTER ? 'no-gutter' : (`${itemGutter}-gutter` as const)
  const itemStyle = { ...style, text: textStyle(style, settings) }
  return (
    <View style={{ minHeight: height, ...style.page }} styleName={gutter}>
      {groupRows(shortcut.children ?? [], ROW_COUNT).map((row, rowIndex) => (
        <GridRow key={`tile_row_${rowIndex}`} columns={ROW_COUNT} style={style.gridRow}>
          {row.map((child, index) => (
            <PictureItem
              key={`tile_item_${index}`}
              layout="tileGrid"
              shortcut={child}
              style={itemStyle}
              styleName={`${itemText} ${gutter}`}
              showText={itemText !== NO_TEXT}
              showBackground={settings.backgroundImagesEnabled}
            />
          ))}
        </GridRow>
      ))}
    </View>
  )
}

/** Shows the folder's entries as a grid with two tiles in each row. */
const TileGrid = bindStyle(TILE_GRID)<FolderProps>(props => (
  <FolderLayout {...props}>{folder => <Tiles {...props} folder={folder} />}</FolderLayout>
))

export default withSubNavigationScreen(TileGrid)
