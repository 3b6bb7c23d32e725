import { groupRows } from '@app/kit'
import type { FolderSettings } from './folderSettings'

const DEFAULT_COUNT = 3

/** Icons a row and rows a page; a grid without numbers gets three of each. */
export const countsOf = ({ cols, rows }: FolderSettings) => ({
  cols: Number(cols) || DEFAULT_COUNT,
  rows: Number(rows) || DEFAULT_COUNT,
})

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
