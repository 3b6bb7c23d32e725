import { map as createMap, GridLayer, type Layer, type Map as LeafletMap, latLngBounds, tileLayer } from 'leaflet'
import type { NativeMapProps, Point, Region } from './dev'

export function regionOf(map: LeafletMap): Region {
  const bounds = map.getBounds()
  const [north, east, south, west] = [bounds.getNorth(), bounds.getEast(), bounds.getSouth(), bounds.getWest()]
  return {
    latitude: (north + south) / 2,
    longitude: (east + west) / 2,
    latitudeDelta: north - south,
    longitudeDelta: east - west,
  }
}

/**
 * Moves the map, unless it already shows this region. The map reports each movement, and callers often pass the reported region
 * back, which would cause an endless loop.
 */
export function moveTo(map: LeafletMap, region: Region) {
  if (!isShown(map, region)) map.fitBounds(boundsOf(region))
}

/** Centres the map on a point that is outside the visible part or near its edge, where other elements may cover it. */
export function showPoint(map: LeafletMap, { latitude, longitude }: Point) {
  if (!map.getBounds().pad(-0.2).contains([latitude, longitude])) map.panTo([latitude, longitude])
}

function boundsOf({ latitude, longitude, latitudeDelta, longitudeDelta }: Region) {
  return latLngBounds(
    [latitude - latitudeDelta / 2, longitude - longitudeDelta / 2],
    [latitude + latitudeDelta / 2, longitude + longitudeDelta / 2],
  )
}

function isShown(map: LeafletMap, region: Region): boolean {
  const shown = regionOf(map)
  const tolerance = shown.longitudeDelta / 500
  return (Object.keys(shown) as (keyof Region)[]).every(key => Math.abs(shown[key] - region[key]) < tolerance)
}

const MAX_ZOOM = 19

/** Creates the map. `latest` returns its current props, because the handlers in them may change while the map is shown. */
export function openMapIn(element: HTMLElement, latest: () => NativeMapProps): LeafletMap {
  const props = latest()
  addLeafletStyles()
  const map = createMap(element, {
    zoomControl: false,
    attributionControl: !!process.env.EXPO_PUBLIC_MAP_ATTRIBUTION,
    // 0 allows any zoom level, not only whole numbers, so that the map shows exactly the same region as on phones.
    zoomSnap: 0,
    minZoom: props.minZoom,
    maxZoom: MAX_ZOOM,
    dragging: props.scroll !== false,
    keyboard: props.scroll !== false,
    scrollWheelZoom: props.scroll !== false,
  })
  map.fitBounds(boundsOf(props.region ?? props.initialRegion), { animate: false })
  createTileLayer().addTo(map)
  const reportRegion = () => latest().onRegionChange?.(regionOf(map))
  map.on('moveend', reportRegion)
  map.on('click', ({ originalEvent }) => {
    if (!(originalEvent.target as Element).closest('.leaflet-marker-icon')) latest().onPress?.()
  })
  reportRegion()
  return map
}

export const lightBackgroundColor = '#edf0e6'
/** Background of maps in dark themes. It is visible in the gaps between the map's tiles. */
export const darkBackgroundColor = '#2d2c26'

/** A plain grid, shown if there is no server for map tiles. It lets customers see that the map moves. */
class Grid extends GridLayer {
  override createTile() {
    const tile = document.createElement('div')
    tile.style.cssText = `box-sizing:border-box;border:solid #dfe4d5;border-width:0 1px 1px 0;background:${lightBackgroundColor}`
    return tile
  }
}

/** The development server's map tiles. Read at run time, because each end-to-end test starts its own server. */
const developmentTiles = () => globalThis.dev?.server && `${globalThis.dev.server}/tiles/{z}/{x}/{y}.svg`

function createTileLayer(): Layer {
  const tiles = process.env.EXPO_PUBLIC_MAP_TILES || developmentTiles()
  const attribution = process.env.EXPO_PUBLIC_MAP_ATTRIBUTION
  // Not every server has tiles for the last level, so the map enlarges those of the level before.
  if (tiles) return tileLayer(tiles, { attribution, maxZoom: MAX_ZOOM, maxNativeZoom: MAX_ZOOM - 1 })
  return new Grid({ tileSize: 128 })
}

/** The few styles that the map needs. Leaflet's own style sheet is larger, and would slow down the app's start. */
const styles = `
.leaflet-container { overflow: hidden; outline-offset: -2px; -webkit-tap-highlight-color: transparent }
.leaflet-pane, .leaflet-layer, .leaflet-tile, .leaflet-tile-container, .leaflet-marker-icon, .leaflet-pane > svg, .leaflet-zoom-box
  { position: absolute; left: 0; top: 0 }
.leaflet-container .leaflet-tile { width: auto; max-width: none !important; max-height: none !important; padding: 0 }
.leaflet-container .leaflet-overlay-pane svg { max-width: none !important; max-height: none !important }
.leaflet-tile, .leaflet-marker-icon { -webkit-user-select: none; user-select: none; -webkit-user-drag: none }
/* Inverts light and dark, and keeps the hues. */
[data-dark] .leaflet-tile-pane { filter: invert(1) hue-rotate(180deg) brightness(1.2) contrast(0.8) }
.leaflet-tile { visibility: hidden }
.leaflet-tile-loaded { visibility: inherit }
.leaflet-tile-container, .leaflet-marker-icon, .leaflet-pane > svg path { pointer-events: none }
.leaflet-touch-zoom { touch-action: pan-x pan-y }
.leaflet-touch-drag { touch-action: pinch-zoom }
.leaflet-touch-drag.leaflet-touch-zoom { touch-action: none }
.leaflet-grab { cursor: grab }
.leaflet-dragging .leaflet-grab { cursor: grabbing }
.leaflet-pane, .leaflet-overlay-pane { z-index: 400 }
.leaflet-tile-pane { z-index: 200 }
.leaflet-marker-pane { z-index: 600 }
.leaflet-zoom-box { z-index: 800; width: 0; height: 0; border: 2px dotted #38f; background: rgba(255, 255, 255, .5) }
.leaflet-zoom-animated { transform-origin: 0 0 }
.leaflet-zoom-anim .leaflet-zoom-animated { transition: transform .25s cubic-bezier(0, 0, .25, 1) }
.leaflet-zoom-anim .leaflet-tile, .leaflet-pan-anim .leaflet-tile { transition: none }
.leaflet-bottom { position: absolute; bottom: 0; z-index: 1000 }
.leaflet-right { right: 0 }
.leaflet-control-attribution { padding: 2px 6px; font: 11px/15px system-ui, sans-serif; color: #333; background: rgba(255, 255, 255, .8) }
`

let areAdded = false

function addLeafletStyles() {
  if (areAdded) return
  areAdded = true
  document.head.append(Object.assign(document.createElement('style'), { textContent: styles }))
}
