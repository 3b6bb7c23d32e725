import { easeLayout } from '@app/device/reduced-motion'
import { View } from '@app/kit'
import { MapView } from 'brivola.application/app/maps/MapView'
import { useMemo, useState } from 'react'
import { type EventItemProps, ListEventView } from '../EventViews'
import { type EventMarker, getMarkersFromEvents, regionOfMarkers } from '../eventPlaces'
import type { Event } from '../state'

interface EventsMapProps extends Omit<EventItemProps, 'event'> {
  events: Event[]
}

/** A map with all events whose position is known, and a card for the selected one. */
export function EventsMap({ events, ...card }: EventsMapProps) {
  const [selectedEvent, setSelectedEvent] = useState<Event>()
  const markers = useMemo(() => getMarkersFromEvents(events), [events])
  const region = useMemo(() => regionOfMarkers(markers), [markers])
  function select(event?: Event) {
    if (event === selectedEvent) return
    easeLayout()
    setSelectedEvent(event)
  }
  return (
    <View styleName="flexible" testID="events.map">
      <MapView
        style={{ flex: 1 }}
        markers={markers}
        initialRegion={region}
        onMarkerPressed={marker => select((marker as EventMarker | undefined)?.event)}
        onPress={() => select()}
      />
      {selectedEvent && (
        <View styleName="paper" testID="events.card">
          <ListEventView event={selectedEvent} {...card} />
        </View>
      )}
    </View>
  )
}
