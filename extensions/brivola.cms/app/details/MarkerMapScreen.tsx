import { openMap } from '@app/device/links'
import type { Point, Region } from '@app/device/map'
import { Screen } from '@app/kit'
import { MapView } from 'brivola.application/app/maps/MapView'
import { composeNavigationStyles } from 'brivola.navigation/app/header/headerStyles'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useLayoutEffect, useMemo } from 'react'
import { GenericNavigationBarItem } from 'tarvik.vrelmont/app/navigation/headerItems'
import { t } from '../texts'

/** A place with its address. It can contain the size of the area that the map shows around it. */
export type MapMarker = Point & Partial<Region> & { title?: string }

/** Shows one place on a map, with a button for directions. */
export default function MarkerMapScreen({ navigation, route }: ScreenProps<{ marker?: MapMarker }>) {
  const { marker, title = '' } = getRouteParams({ route })
  const markers = useMemo(() => (marker ? [{ ...marker, title: marker.title ?? title }] : []), [marker, title])
  useLayoutEffect(() => {
    const showWay = () => {
      if (marker) void openMap({ ...marker, address: marker.title, name: title })
    }
    navigation.setOptions({
      ...composeNavigationStyles(['noBorder']),
      title,
      headerRight: () => (
        <GenericNavigationBarItem
          testID="map.directions"
          nodeName="IconNode"
          iconName="directions"
          iconRestProps={{ defaultIcon: 'directions' }}
          accessibilityLabel={t('directionsButton')}
          action={{ handler: showWay }}
        />
      ),
    })
  }, [navigation, marker, title])
  return (
    <Screen styleName="full-screen" testID="screen.map">
      {marker && <MapView style={{ flex: 1 }} initialRegion={marker} markers={markers} selectedMarker={markers[0]} />}
    </Screen>
  )
}
