import { Screen } from '@app/kit'
import type { Id } from '@app/resources'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { type ReactNode, useLayoutEffect, useMemo } from 'react'
import { GenericNavigationBarItem } from 'tarvik.vrelmont/app/navigation/headerItems'
import { MapList } from '../map/MapList'
import { t } from '../texts'
import { MissingPlace } from './MissingPlace'
import { openMapLink } from './openMapLink'
import { usePlace } from './usePlace'

const noCard = () => null

/** One place on a map of its own, and the way there. */
export function SinglePlaceMap({ navigation, route }: ScreenProps) {
  const { renderSelectedMarkerView = noCard } = getRouteParams<{ renderSelectedMarkerView?: (placeId: Id) => ReactNode }>({
    route,
  })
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
      {places ? (
        <MapList places={places} selectedPlace={place} renderSelectedMarkerView={renderSelectedMarkerView} />
      ) : (
        <MissingPlace found={found} />
      )}
    </Screen>
  )
}
