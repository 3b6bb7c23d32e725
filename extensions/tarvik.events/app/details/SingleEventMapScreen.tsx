import { openMap } from '@app/device/links'
import type { Region } from '@app/device/map'
import { Screen } from '@app/kit'
import { MapView } from 'brivola.application/app/maps/MapView'
import { t as contentText } from 'brivola.cms/app/texts'
import { composeNavigationStyles } from 'brivola.navigation/app/header/headerStyles'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useLayoutEffect, useMemo } from 'react'
import { GenericNavigationBarItem } from 'tarvik.vrelmont/app/navigation/headerItems'

/** The place of one event, and the way there. */
export default function SingleEventMapScreen({ navigation, route }: ScreenProps<{ marker?: Region }>) {
  const { marker, title = '' } = getRouteParams<{ marker?: Region }>({ route })
  const markers = useMemo(() => (marker ? [{ ...marker, title }] : []), [marker, title])
  useLayoutEffect(() => {
    const openMaps = () => {
      if (marker?.latitude && marker.longitude) void openMap({ ...marker, label: title })
    }
    navigation.setOptions({
      ...composeNavigationStyles(['noBorder']),
      title,
      headerRight: () => (
        <GenericNavigationBarItem
          testID="eventMap.directions"
          nodeName="IconNode"
          iconName="directions"
          iconRestProps={{ defaultIcon: 'directions' }}
          accessibilityLabel={contentText('directionsButton')}
          action={{ handler: openMaps }}
        />
      ),
    })
  }, [navigation, marker, title])
  return (
    <Screen styleName="full-screen" testID="screen.eventMap">
      <MapView style={{ flex: 1 }} initialRegion={marker} markers={markers} selectedMarker={markers[0]} />
    </Screen>
  )
}
