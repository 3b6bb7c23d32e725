import { bindStyle, type Styled, type StyleOf, View } from '@app/kit'
import { Carousel } from '@app/kit/carousel'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { useState } from 'react'
import { ICON_GRID } from '../names'
import { type Folder, FolderLayout, type FolderProps } from './FolderLayout'
import {
  calculateSizeRatio,
  countsOf,
  createScale,
  groupIntoPages,
  homeIndicatorPadding,
  isPaged,
  itemStyleNames,
  referenceSize,
  rowStyleName,
  settingsOf,
  textStyle,
} from './folderRules'
import { IconGridItemCell } from './items'
import { withSubNavigationScreen } from './withSubNavigationScreen'

interface PageProps {
  rows: Shortcut[][]
  style: StyleOf<'brivola.navigation.IconGrid'>
  folder: Folder
  hasPager: boolean
}

const pageHeight = ({ height, isTabBar }: Folder) => height - homeIndicatorPadding(isTabBar)

function Page({ rows, style, folder, hasPager }: PageProps) {
  const { settings, scale, width } = folder
  const { item = {}, row = {} } = style
  const rowWidth = ((item.width ?? 0) + (item.marginLeft ?? 0)) * countsOf(settings).cols + (row.paddingRight ?? 0)
  const cellStyle = {
    ...style,
    text: scale(textStyle(style, settings)),
    icon: scale(style.icon ?? {}),
    iconContainer: scale(style.iconContainer ?? {}),
    item: scale(item),
  }
  const size = isPaged(settings) ? { width, height: pageHeight(folder) } : { width }
  return (
    <View
      style={{ ...size, ...scale(style.page ?? {}) }}
      styleName={`${settings.gridAlignment} ${hasPager ? 'lg-gutter-vertical' : ''}`}
    >
      {rows.map((items, index) => (
        <View key={`row_${index}`} style={scale({ width: rowWidth, ...row })} styleName={rowStyleName(settings)}>
          {items.map((child, i) => (
            <IconGridItemCell key={`item_${i}`} shortcut={child} style={cellStyle} showText={settings.showText} />
          ))}
        </View>
      ))}
    </View>
  )
}

/** Returns the number of columns from the client's settings, but no more than fit on the screen. */
function columnsOf({ item: { width = 0, marginLeft = 0 } = {} }: PageProps['style'], settings: Folder['settings']) {
  const most = Math.floor((referenceSize.width + marginLeft) / (width + marginLeft))
  return Math.min(countsOf(settings).cols, Math.max(most, 1))
}

/** The most height that a page with one row needs on a screen of the reference size. */
const SINGLE_ROW_HEIGHT = 210

/** In landscape, only folders with one row on each page have pages. Returns a smaller scale if the row would be too high. */
function scaleOf({ width, height, scale, settings }: Folder) {
  const ratio = Math.max(1, calculateSizeRatio(height, SINGLE_ROW_HEIGHT))
  const isTooHigh = isPaged(settings) && width > height && ratio < calculateSizeRatio(width, referenceSize.width)
  return isTooHigh ? createScale(ratio) : scale
}

function Pages(props: FolderProps & Styled<'brivola.navigation.IconGrid'> & { folder: Folder }) {
  const { style, shortcut } = props
  const cols = columnsOf(style, props.folder.settings)
  const folder = { ...props.folder, scale: scaleOf(props.folder), settings: { ...props.folder.settings, cols } }
  const [selectedIndex, setSelectedIndex] = useState(0)
  const pages = groupIntoPages(shortcut.children ?? [], folder.settings)
  const hasPager = isPaged(folder.settings) && pages.length > 1
  const drawn = pages.map((rows, index) => (
    <Page key={`page_${index}`} rows={rows} style={style} folder={folder} hasPager={hasPager} />
  ))
  if (!hasPager) return drawn
  return (
    <Carousel
      width={folder.width}
      height={pageHeight(folder)}
      index={selectedIndex}
      onIndexChange={setSelectedIndex}
      loop={false}
    >
      {drawn}
    </Carousel>
  )
}

const scrollViewProps = ({ settings, isTabBar }: Folder) => ({
  horizontal: settings.scrollingDirection === 'horizontal',
  pagingEnabled: isPaged(settings),
  contentContainerStyle: { paddingBottom: homeIndicatorPadding(isTabBar) },
})

function gridStyleNames(props: object) {
  const settings = settingsOf(props)
  const { cols, rows } = countsOf(settings)
  return `${settings.marginSize} ${rows}-rows ${cols}-columns ${itemStyleNames(settings)}`
}

/** Shows the folder's entries as a grid of icons. The client's settings can split it into pages that customers swipe through. */
export const IconGrid = bindStyle(
  ICON_GRID,
  gridStyleNames,
)<FolderProps>(props => (
  <FolderLayout {...props} scrollViewProps={scrollViewProps}>
    {folder => <Pages {...props} folder={folder} />}
  </FolderLayout>
))

export default withSubNavigationScreen(IconGrid)
