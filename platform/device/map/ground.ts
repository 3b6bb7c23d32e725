import { GridLayer, type Layer, tileLayer } from 'leaflet'

export const groundColor = '#edf0e6'

/** Without a tile server there are no streets to show: a quiet grid still lets the customer see the map move. */
class Grid extends GridLayer {
  override createTile() {
    const tile = document.createElement('div')
    tile.style.cssText = `box-sizing:border-box;border:solid #dfe4d5;border-width:0 1px 1px 0;background:${groundColor}`
    return tile
  }
}

export function createGround(): Layer {
  const tiles = process.env.EXPO_PUBLIC_MAP_TILES
  if (tiles) return tileLayer(tiles, { attribution: process.env.EXPO_PUBLIC_MAP_ATTRIBUTION })
  return new Grid({ tileSize: 128 })
}
