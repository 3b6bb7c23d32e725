import { Image, ScrollView, type StyleOf, View } from '@app/kit'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { useSelector } from 'brivola.redux/app/state'
import { type ReactNode, useMemo, useState } from 'react'
import type { LayoutChangeEvent } from 'react-native'
import type { ScreenProps } from '../routing/routeParams'
import { isTabBarNavigation } from '../state'
import {
  calculateSizeRatio,
  countsOf,
  createScale,
  type FolderSettings,
  isPaged,
  referenceSize,
  type Scale,
  settingsOf,
} from './folderRules'

export interface FolderProps extends ScreenProps {
  shortcut: Shortcut
  /** Set if the folder is part of a page, below other content. It is then as high as its items, and scrolls with the page. */
  isPartOfPage?: boolean
}

/** The folder's measured size and its settings. Layouts need them to draw the items. */
export interface Folder {
  width: number
  height: number
  scale: Scale
  settings: FolderSettings
  isTabBar: boolean
}

interface FolderLayoutProps extends FolderProps {
  style: StyleOf<`brivola.navigation.${'CardList' | 'IconGrid' | 'List' | 'TileGrid'}`>
  scrollViewProps?: (folder: Folder) => object
  children: (folder: Folder) => ReactNode
}

const withoutPages = { scrolling: 'continuous', scrollingDirection: 'vertical' } as const

/**
 * The frame of every folder. It measures itself, then draws the items in a scroll view, on top of the client's picture if there
 * is one.
 */
export function FolderLayout({ scrollViewProps, children, ...props }: FolderLayoutProps) {
  const { style, isPartOfPage = false } = props
  const isTabBar = useSelector(isTabBarNavigation)
  const [size, setSize] = useState<{ width: number; height: number }>()
  const isLandscape = size !== undefined && size.width > size.height
  const ownSettings = settingsOf(props)
  const hasSingleRows = isPaged(ownSettings) && countsOf(ownSettings).rows === 1
  // In landscape, several rows of a page don't fit on the screen, so all rows scroll vertically.
  const settings = isPartOfPage || (isLandscape && !hasSingleRows) ? { ...ownSettings, ...withoutPages } : ownSettings
  const ratio = size ? calculateSizeRatio(size.width, referenceSize.width) : 1
  const scale = useMemo(() => createScale(ratio), [ratio])

  /**
   * Ignores a size of 0, which a folder has while another screen covers it. Otherwise it would lose its items and scroll
   * position.
   */
  function measure({ nativeEvent: { layout } }: LayoutChangeEvent) {
    const { width } = layout
    const height = isPartOfPage ? 1 : layout.height
    if (!width || !height || (width === size?.width && height === size?.height)) return
    setSize({ width, height })
  }

  function content() {
    if (!size) return null
    const folder = { ...size, scale, settings, isTabBar }
    if (isPartOfPage) return children(folder)
    const items = (
      <ScrollView style={{ ...style.scrollView }} {...scrollViewProps?.(folder)}>
        {children(folder)}
      </ScrollView>
    )
    if (!settings.backgroundImage) return items
    return (
      <View style={style.backgroundWrapper}>
        <Image styleName="fill-parent" source={{ uri: settings.backgroundImage }} />
        {items}
      </View>
    )
  }
  return (
    <View styleName={isPartOfPage ? undefined : 'flexible'} onLayout={measure} testID="folder">
      {content()}
    </View>
  )
}
