import { byDevice, groupRows, IPHONE_X_HOME_INDICATOR_PADDING, type Style } from '@app/kit'
import type { ScreenSettings } from '@app/settings/configuration'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { getRouteParams } from '../routing/routeParams'

/** What the configuration says about a folder's look. */
export type FolderSettings = ScreenSettings

export const settingsOf = (props: object): FolderSettings => getRouteParams(props).screenSettings ?? {}

/** The style names that icons and texts bring to every layout. */
export function itemStyleNames({ iconSize, showText, showIcon = true }: FolderSettings): string {
  return [iconSize && `${iconSize}-icon`, !showText && 'text-hidden', !showIcon && 'icon-hidden'].filter(Boolean).join(' ')
}

/** The style of an item's text in the size that the folder asks for. */
export const textStyle = (style: Style, { textSize }: FolderSettings) => ({ ...style.text, ...style[`${textSize}-text`] })

/** A tab bar keeps the content above the home indicator by itself. */
export const homeIndicatorPadding = (isTabBar: boolean): number =>
  isTabBar ? 0 : byDevice({ iPhoneX: IPHONE_X_HOME_INDICATOR_PADDING, iPhoneXR: IPHONE_X_HOME_INDICATOR_PADDING, default: 0 })

export const resolveScrollViewProps = ({ style, isTabBar }: { style: Style; isTabBar: boolean }) => ({
  style: { ...style.scrollView },
  contentContainerStyle: { paddingBottom: homeIndicatorPadding(isTabBar) },
})

const countOf = (given = 0) => (given >= 1 ? Math.floor(given) : 3)

/** Icons a row and rows a page; a grid without numbers gets three of each. */
export const countsOf = ({ cols, rows }: FolderSettings) => ({ cols: countOf(cols), rows: countOf(rows) })

export const isPaged = ({ scrolling }: FolderSettings) => scrolling === 'paged'

/** Pages of rows of items; without paging one page holds all rows. */
export function groupIntoPages<Item>(items: Item[], settings: FolderSettings): Item[][][] {
  const { cols, rows } = countsOf(settings)
  const allRows = groupRows(items, cols)
  return isPaged(settings) ? groupRows(allRows, rows) : [allRows]
}

/** "bottomCenter" aligns a row "center-alignment": only its place across counts. */
export const rowStyleName = ({ gridAlignment = '' }: FolderSettings) =>
  `${gridAlignment.replace(/top|middle|bottom/, '').toLowerCase()}-alignment`

export interface Group {
  id: string | number
  title: string
  children: Shortcut[]
}

/** The folder's groups with their children; a child without a group is in none. Without any groups the children stand together. */
export function groupChildren({ settings, children = [] }: Shortcut): Group[] {
  if (!settings?.groups?.length) return [{ id: '', title: '', children }]
  return settings.groups.map(group => ({
    title: '',
    ...group,
    // The one may say "1", the other 1.
    children: children.filter(child => String(child.settings?.groupId) === String(group.id)),
  }))
}

/** A theme's sizes are made for screens of this size. */
export const referenceSize = { width: 375, height: 667 }

interface Size {
  width: number
  height: number
}

const twoDecimals = (value: number) => Math.round(value * 100) / 100

export const calculateSizeRatio = (a: number, b: number) => twoDecimals(a / b)

/** The smaller of both ratios; never enlarges. */
export function getResizeRatio(size: Size, reference: Size): number {
  const ratio = Math.min(calculateSizeRatio(size.width, reference.width), calculateSizeRatio(size.height, reference.height))
  return Math.min(ratio, 1)
}

/** Some values are read wrongly by phones unless they are whole. */
const transformers: Record<string, (value: number) => number> = { lineHeight: Math.round }

/** Scales a size, or the whole numbers of a style record; fractions, texts and nested records stay. */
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
