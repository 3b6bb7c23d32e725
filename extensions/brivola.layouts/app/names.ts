import { createExt } from '@app/framework'

/** Prefixes a local name with this extension's id. */
export const ext = createExt('brivola.layouts')

/** The values of the screen setting `listType`. */
export const LAYOUT_TYPES = {
  COMPACT_LIST: 'compact-list',
  FIXED_GRID: 'fixed-grid',
  GRID_LIST: 'grid-list',
  LARGE_LIST: 'large-list',
  TILE_LIST: 'tile-list',
} as const
