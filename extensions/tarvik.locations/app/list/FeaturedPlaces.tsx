import { View, variable } from '@app/kit'
import { Carousel } from '@app/kit/carousel'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useWindowDimensions } from 'react-native'
import type { Place } from '../places'
import { FeaturedPlace } from '../rows/PlacePhotoView'

const SECONDS = 5
const DESIGN_WIDTH = 375

const dot = (backgroundColor: string) => (
  <View style={{ width: 8, height: 8, borderRadius: 4, marginHorizontal: 3, backgroundColor }} />
)

interface FeaturedPlacesProps {
  places: readonly Place[]
  /** The height in a window that is 375 px wide. In wider windows, the carousel is higher in proportion. */
  height: number
  navigation: ScreenProps['navigation']
}

/** A carousel of the client's featured places, above the list. */
export function FeaturedPlaces({ places, height, navigation }: FeaturedPlacesProps) {
  const { width } = useWindowDimensions()
  // The carousel only shows pictures. A place without one would be an empty space.
  const shown = places.filter(({ image }) => image)
  if (!shown.length) return null
  return (
    <Carousel
      testID="locations.featured"
      width={width}
      height={(width * height) / DESIGN_WIDTH}
      interval={SECONDS}
      dot={dot('rgba(0,0,0,.2)')}
      activeDot={dot(variable('featuredColor'))}
      style={{ margin: 0 }}
    >
      {shown.map(place => (
        <FeaturedPlace key={place.id} place={place} navigation={navigation} />
      ))}
    </Carousel>
  )
}
