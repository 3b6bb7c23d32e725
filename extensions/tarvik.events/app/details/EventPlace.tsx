import { Subtitle, View } from '@app/kit'
import { MapLink } from 'brivola.application/app/maps/InlineMap'
import { t as contentText } from 'brivola.cms/app/texts'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { getEventLocation } from '../eventPlaces'
import { ext } from '../names'
import type { Event } from '../state'

/** Shows the event's place on a small map that opens a large one. */
export function EventPlace({ event }: { event: Event }) {
  const marker = getEventLocation(event)
  if (!marker) return null
  const address = event.location?.formattedAddress
  // Map apps search for the marker's title. With the event's name, they would find other events.
  const target = address ? { ...marker, title: address } : marker
  return (
    <MapLink
      testID="event.map"
      label={[contentText('navBarMapViewButton'), address].filter(Boolean).join(': ')}
      initialRegion={marker}
      markers={[{ ...marker }]}
      selectedMarker={{ ...marker }}
      onPress={() => navigateTo(ext('SingleEventMapScreen'), { title: event.name ?? '', marker: target })}
    >
      {address ? (
        <View styleName="paper md-gutter">
          <Subtitle styleName="h-center">{address}</Subtitle>
        </View>
      ) : null}
    </MapLink>
  )
}
