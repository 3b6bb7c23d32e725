import { Screen } from '@app/kit'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useLayoutEffect, useMemo } from 'react'
import { GenericNavigationBarItem } from 'tarvik.vrelmont/app/navigation/headerItems'
import { MapList } from '../map/MapList'
import { getPosition } from '../places'
import { t } from '../texts'
import { MissingPlace } from './MissingPlace'
import { openMapLink } from './openMapLink'
import { type PlaceParams, usePlace } from './usePlace'

const noCard = () => null

/** Shows one place on a map, with a button for directions. */
export function SinglePlaceMap({ navigation, route }: ScreenProps<PlaceParams>) {
  const { renderSelectedMarkerView = noCard } = getRouteParams({ route })
  const found = usePlace(route)
  const { place } = found
  const places = useMemo(() => place && [place], [place])
  useLayoutEffect(() => {
    if (!place) return
    navigation.setOptions({
      headerRight: () => (
        <GenericNavigationBarItem
          testID="placeMap.directions"
          nodeName="IconNode"
          iconName="directions"
          iconRestProps={{ defaultIcon: 'directions' }}
          accessibilityLabel={t('materialPlaceDetailsView.openMapButtonText')}
          action={{ handler: () => openMapLink(place) }}
        />
      ),
    })
  }, [navigation, place])
  return (
    <Screen testID="screen.placeMap">
      {place ? (
        <MapList
          // A map reads its region only once, but the place can move while its map is open.
          key={JSON.stringify(getPosition(place))}
          places={places}
          selectedPlace={place}
          renderSelectedMarkerView={renderSelectedMarkerView}
        />
      ) : (
        <MissingPlace found={found} />
      )}
    </Screen>
  )
}
