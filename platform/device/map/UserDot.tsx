import { check, PERMISSIONS } from '@app/device/permissions'
import { circleMarker, type Map as LeafletMap, type LocationEvent } from 'leaflet'
import { useEffect } from 'react'

/** Where the customer is, once he has allowed the app to know: the map itself never asks. */
export function UserDot({ map }: { map: LeafletMap }) {
  useEffect(() => {
    const dot = circleMarker([0, 0], {
      radius: 8,
      color: '#fff',
      weight: 3,
      fillColor: '#2f6fde',
      fillOpacity: 1,
      interactive: false,
    })
    const onFound = ({ latlng }: LocationEvent) => void dot.setLatLng(latlng).addTo(map)
    let isShown = true
    map.on('locationfound', onFound)
    void check(PERMISSIONS.ANDROID.ACCESS_FINE_LOCATION).then(result => {
      if (isShown && result === 'granted') map.locate({ watch: true })
    })
    return () => {
      isShown = false
      map.stopLocate()
      map.off('locationfound', onFound)
      dot.remove()
    }
  }, [map])
  return null
}
