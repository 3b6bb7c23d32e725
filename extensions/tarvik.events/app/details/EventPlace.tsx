import { Subtitle, View } from '@app/kit'
import { MapLink } from 'brivola.application/app/maps/InlineMap'
import { t as contentText } from 'brivola.cms/app/texts'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { getEventLocation } from '../eventPlaces'
import { ext } from '../names'
import type { Event } from '../state'

/** Shows the event's place on a small map that opens a large one, and its address. */
export function EventPlace({ event }: { event: Event }) {
  const address = event.location?.formattedAddress
  const position = getEventLocation(event)
  // Map apps search for the marker's title. With the event's name, they would find other events.
  const marker = position && { ...position, title: address }
  return (
    <MapLink
      testID="event.map"
      label={[contentText('navBarMapViewButton'), address].filter(Boolean).join(': ')}
      marker={marker}
      onPress={() => navigateTo(ext('SingleEventMapScreen'), { title: event.name ?? '', marker })}
    >
      {address ? (
        <View styleName="paper md-gutter">
          <Subtitle styleName="h-center">{address}</Subtitle>
        </View>
      ) : null}
    </MapLink>
  )
}
