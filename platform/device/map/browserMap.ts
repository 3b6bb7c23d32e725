import { map as createMap, type Map as LeafletMap, latLngBounds } from 'leaflet'
import { createGround } from './ground'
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

export function showRegion(map: LeafletMap, region: Region) {
  // A caller may hand back the region it was told: moving there once more would never end.
  if (isShown(map, region)) return
  const { latitude, longitude, latitudeDelta, longitudeDelta } = region
  map.fitBounds(
    latLngBounds(
      [latitude - latitudeDelta / 2, longitude - longitudeDelta / 2],
      [latitude + latitudeDelta / 2, longitude + longitudeDelta / 2],
    ),
  )
}

function isShown(map: LeafletMap, region: Region): boolean {
  const shown = regionOf(map)
  const tolerance = shown.longitudeDelta / 500
  return (Object.keys(shown) as (keyof Region)[]).every(key => Math.abs(shown[key] - region[key]) < tolerance)
}

export function openMapIn(element: HTMLElement, props: NativeMapProps, onMove: (region: Region) => void): LeafletMap {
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
  map.setView([props.initialRegion.latitude, props.initialRegion.longitude], 12)
  showRegion(map, props.region ?? props.initialRegion)
  createGround().addTo(map)
  map.on('moveend', () => onMove(regionOf(map)))
  onMove(regionOf(map))
  return map
}
