import { map as createMap, type Map as LeafletMap, latLngBounds } from 'leaflet'
import { createGround } from './ground'
import { addLeafletStyles } from './leafletStyles'
import type { NativeMapProps, Region } from './types'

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

/** Moves there, unless the caller only hands back the region it was told: that would never end. */
export function moveTo(map: LeafletMap, region: Region) {
  if (!isShown(map, region)) map.fitBounds(boundsOf(region))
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

/** `latest` gives the map's present properties: its handlers may change while it is shown. */
export function openMapIn(element: HTMLElement, latest: () => NativeMapProps): LeafletMap {
  const props = latest()
  addLeafletStyles()
  const map = createMap(element, {
    zoomControl: false,
    attributionControl: !!process.env.EXPO_PUBLIC_MAP_ATTRIBUTION,
    // Regions are shown as exactly as on phones, not in steps.
    zoomSnap: 0,
    minZoom: props.minZoom,
    maxZoom: 19,
    dragging: props.scroll !== false,
    scrollWheelZoom: props.scroll !== false,
  })
  map.fitBounds(boundsOf(props.region ?? props.initialRegion), { animate: false })
  createGround().addTo(map)
  const tellRegion = () => latest().onRegionChange?.(regionOf(map))
  map.on('moveend', tellRegion)
  map.on('click', ({ originalEvent }) => {
    if (!(originalEvent.target as Element).closest('button')) latest().onPress?.()
  })
  tellRegion()
  return map
}
