import { easeLayout } from '@app/device/reduced-motion'
import { View } from '@app/kit'
import { type Id, isSameId, type ResourceList } from '@app/resources'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { MapView } from 'brivola.application/app/maps/MapView'
import { regionAround } from 'brivola.application/app/maps/positions'
import { useMemo, useState } from 'react'
import { type EventItemProps, ListEventView } from '../EventViews'
import { getEventLocation, getMarkersFromEvents } from '../eventPlaces'
import type { Event } from '../state'
import { useAllEvents } from './useAllEvents'

interface EventsMapProps extends Omit<EventItemProps, 'event'> {
  list: ResourceList<Event>
}

/** A map with all events whose position is known, and a card for the selected one. */
export function EventsMap({ list, ...card }: EventsMapProps) {
  const events = useAllEvents(list)
  const { isBusy, isError } = list.status
  // The map only frames the pins that it has when it appears. The first page may have none, and the next one may fail to load.
  if (!events?.some(getEventLocation)) return <LoadFailure isLoading={isBusy || !isError} onRetry={list.next} />
  return <LoadedMap events={events} {...card} />
}

function LoadedMap({ events, ...card }: Omit<EventsMapProps, 'list'> & { events: Event[] }) {
  const [selectedId, setSelectedId] = useState<Id>()
  const markers = useMemo(() => getMarkersFromEvents(events), [events])
  // Undefined if the event has been cancelled since it was selected.
  const selectedEvent = events.find(({ id }) => isSameId(id, selectedId))
  function select(id?: Id) {
    if (id === selectedId) return
    easeLayout()
    setSelectedId(id)
  }
  return (
    <View styleName="flexible" testID="events.map">
      <MapView
        style={{ flex: 1 }}
        markers={markers}
        initialRegion={regionAround(markers)}
        selectedMarker={markers.find(({ placeId }) => isSameId(placeId, selectedId))}
        onMarkerPressed={({ placeId }) => select(placeId)}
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
