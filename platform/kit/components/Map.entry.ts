import { scaled } from '../style/deviceSizes'
import type { Style } from '../style/merge'

/** The maps themselves come from an extension: their library is heavy. */
export const mapEntries = (): Style => ({
  'brivola.ui.MapView': { flex: 1 },
  'brivola.ui.InlineMap': { height: scaled(160), '.medium-tall': { height: scaled(200) } },
})
