/*
 * Shows two markers on a map and names the one pressed last below it. The pressed marker goes back
 * into the map as the selected one, so map and text share one state. A smaller map shows only the
 * second marker.
 */
import { Text, View } from '@app/kit'
import { InlineMap } from 'brivola.application/app/maps/InlineMap'
import { MapView } from 'brivola.application/app/maps/MapView'
import type { Marker } from 'brivola.application/app/maps/markers'
import { useState } from 'react'
import { useText } from '../texts'

const markers: Marker[] = [
  { latitude: 48.2104, longitude: 16.3731, title: 'Dorva Ring', placeId: 1 },
  { latitude: 48.2043, longitude: 16.3701, title: 'Dorva Mitte', placeId: 2 },
]

export function Maps() {
  const text = useText()
  // Stays undefined until the first press, and the text then falls back to a hint.
  const [pressed, setPressed] = useState<Marker>()
  return (
    <View style={{ gap: 12 }}>
      <View style={{ height: 240 }}>
        <MapView markers={markers} selectedMarker={pressed} onMarkerPressed={setPressed} />
      </View>
      <Text>{pressed?.title ?? text('Noch keine Filiale gewählt', 'No shop chosen yet')}</Text>
      <InlineMap markers={markers.slice(1)} styleName="medium-tall" />
    </View>
  )
}
