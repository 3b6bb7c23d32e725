import { Screen } from '@app/kit'
import type { Id } from '@app/resources'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { type ReactNode, useLayoutEffect, useMemo } from 'react'
import { GenericNavigationBarItem } from 'tarvik.vrelmont/app/navigation/headerItems'
import { MapList } from '../map/MapList'
import type { Place } from '../places'
import { t } from '../texts'
import { openMapLink } from './openMapLink'

const noCard = () => null

/** One place on a map of its own, and the way there. */
export function SinglePlaceMap({ navigation, route }: ScreenProps) {
  const { place, renderSelectedMarkerView = noCard } = getRouteParams<{
    place: Place
    renderSelectedMarkerView?: (placeId: Id) => ReactNode
  }>({ route })
  const places = useMemo(() => [place], [place])
  useLayoutEffect(() => {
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
      <MapList places={places} selectedPlace={place} renderSelectedMarkerView={renderSelectedMarkerView} />
    </Screen>
  )
}
