/**
 * What Leaflet's layers need. Its own style sheet would be loaded with the page, before anyone opens a map,
 * and most of it is for controls that are not used here.
 */
const styles = `
.leaflet-container { overflow: hidden; outline-offset: -2px; -webkit-tap-highlight-color: transparent }
.leaflet-pane, .leaflet-layer, .leaflet-tile, .leaflet-tile-container, .leaflet-marker-icon, .leaflet-pane > svg, .leaflet-zoom-box
  { position: absolute; left: 0; top: 0 }
.leaflet-container .leaflet-tile { width: auto; max-width: none !important; max-height: none !important; padding: 0 }
.leaflet-container .leaflet-overlay-pane svg { max-width: none !important; max-height: none !important }
.leaflet-tile, .leaflet-marker-icon { user-select: none; -webkit-user-drag: none }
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

export function addLeafletStyles() {
  if (areAdded) return
  areAdded = true
  document.head.append(Object.assign(document.createElement('style'), { textContent: styles }))
}
