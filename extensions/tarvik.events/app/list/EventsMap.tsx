import { easeLayout } from '@app/device/reduced-motion'
import { Spinner, View } from '@app/kit'
import type { ResourceList } from '@app/resources'
import { MapView } from 'brivola.application/app/maps/MapView'
import { useMemo, useState } from 'react'
import { type EventItemProps, ListEventView } from '../EventViews'
import { type EventMarker, getMarkersFromEvents, regionOfMarkers } from '../eventPlaces'
import type { Event } from '../state'
import { useAllEvents } from './useAllEvents'

interface EventsMapProps extends Omit<EventItemProps, 'event'> {
  list: ResourceList<Event>
}

/** A map with all events whose position is known, and a card for the selected one. */
export function EventsMap({ list, ...card }: EventsMapProps) {
  const events = useAllEvents(list)
  // The map only frames the pins that it has when it appears.
  return events ? <LoadedMap events={events} {...card} /> : <Spinner styleName="xl-gutter-top" />
}

function LoadedMap({ events, ...card }: Omit<EventsMapProps, 'list'> & { events: Event[] }) {
  const [selectedEvent, setSelectedEvent] = useState<Event>()
  const markers = useMemo(() => getMarkersFromEvents(events), [events])
  const region = useMemo(() => regionOfMarkers(markers), [markers])
  // The event may have been changed or cancelled since it was selected.
  const shownEvent = events.find(({ id }) => id === selectedEvent?.id)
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
      {shownEvent && (
        <View styleName="paper" testID="events.card">
          <ListEventView event={shownEvent} {...card} />
        </View>
      )}
    </View>
  )
}
