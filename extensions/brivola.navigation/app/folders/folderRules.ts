import { byDevice, groupRows, IPHONE_X_HOME_INDICATOR_PADDING, type Style } from '@app/kit'
import type { ScreenSettings } from '@app/settings/configuration'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { getRouteParams } from '../routing/routeParams'

export type FolderSettings = ScreenSettings

export const settingsOf = (props: object): FolderSettings => getRouteParams(props).screenSettings ?? {}

/** Returns style names such as "large-icon" and "text-hidden". */
export function itemStyleNames({ iconSize, showText, showIcon = true }: FolderSettings): string {
  return [iconSize && `${iconSize}-icon`, !showText && 'text-hidden', !showIcon && 'icon-hidden'].filter(Boolean).join(' ')
}

/** Returns an item's text style in the size that the folder's settings ask for. */
export const textStyle = (style: Style, { textSize }: FolderSettings) => ({ ...style.text, ...style[`${textSize}-text`] })

/** Returns the space to leave for the phone's home indicator. The tab bar, if there is one, already leaves that space. */
export const homeIndicatorPadding = (isTabBar: boolean): number =>
  isTabBar ? 0 : byDevice({ iPhoneX: IPHONE_X_HOME_INDICATOR_PADDING, iPhoneXR: IPHONE_X_HOME_INDICATOR_PADDING, default: 0 })

export const resolveScrollViewProps = ({ style, isTabBar }: { style: Style; isTabBar: boolean }) => ({
  style: { ...style.scrollView },
  contentContainerStyle: { paddingBottom: homeIndicatorPadding(isTabBar) },
})

const countOf = (given = 0) => (given >= 1 ? Math.floor(given) : 3)

/** Returns the number of icons in a row and of rows on a page. Both are 3 by default. */
export const countsOf = ({ cols, rows }: FolderSettings) => ({ cols: countOf(cols), rows: countOf(rows) })

export const isPaged = ({ scrolling }: FolderSettings) => scrolling === 'paged'

/** Arranges items in rows, and the rows in pages. Without paging, there is one page with all rows. */
export function groupIntoPages<Item>(items: Item[], settings: FolderSettings): Item[][][] {
  const { cols, rows } = countsOf(settings)
  const allRows = groupRows(items, cols)
  return isPaged(settings) ? groupRows(allRows, rows) : [allRows]
}

/**
 * Turns a setting such as "bottomCenter" into the style name "center-alignment". The vertical part of the setting has no effect.
 */
export const rowStyleName = ({ gridAlignment = '' }: FolderSettings) =>
  `${gridAlignment.replace(/top|middle|bottom/, '').toLowerCase()}-alignment`

export interface Group {
  id: string | number
  title: string
  children: Shortcut[]
}

/**
 * Returns the folder's groups with their children, and leaves out children without a group. A folder without groups counts as one
 * group.
 */
export function groupChildren({ settings, children = [] }: Shortcut): Group[] {
  if (!settings?.groups?.length) return [{ id: '', title: '', children }]
  return settings.groups.map(group => ({
    title: '',
    ...group,
    // Compared as strings, because configurations mix "1" and 1.
    children: children.filter(child => String(child.settings?.groupId) === String(group.id)),
  }))
}

/** Sizes in themes are for a screen of this size. On other screens, they are scaled. */
export const referenceSize = { width: 375, height: 667 }

interface Size {
  width: number
  height: number
}

const twoDecimals = (value: number) => Math.round(value * 100) / 100

export const calculateSizeRatio = (a: number, b: number) => twoDecimals(a / b)

/** Returns the factor that shrinks `reference` to fit into `size`, or 1 if it already fits. */
export function getResizeRatio(size: Size, reference: Size): number {
  const ratio = Math.min(calculateSizeRatio(size.width, reference.width), calculateSizeRatio(size.height, reference.height))
  return Math.min(ratio, 1)
}

/** Rounds style values that phones only read correctly if they are whole numbers. */
const transformers: Record<string, (value: number) => number> = { lineHeight: Math.round }

/**
 * Returns a function that scales a number or a style. In a style, it scales only integers, because a fraction may be an opacity.
 */
export function createScale(ratio: number) {
  return <Value extends number | Style | undefined>(value: Value): Value => {
    if (typeof value === 'number') return twoDecimals(value * ratio) as Value
    const entries = Object.entries(value ?? {}).map(([key, member]) => {
      if (!Number.isSafeInteger(member)) return [key, member]
      const scaled = twoDecimals(member * ratio)
      return [key, transformers[key]?.(scaled) ?? scaled]
    })
    return Object.fromEntries(entries) as Value
  }
}

export type Scale = ReturnType<typeof createScale>
