import { Button, type StyleOf, Text, View } from '@app/kit'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { navigationRef } from 'brivola.navigation/app/routing/container'
import { useCallback, useEffect, useMemo, useState } from 'react'
import type { GlobalModalProps } from 'tarvik.vrelmont/app/dialogs/globalModals'
import { MaterialPlacesListScreen } from '../list/MaterialPlacesListScreen'
import type { Place } from '../places'
import { t } from '../texts'

interface Shown {
  isMap: boolean
  /** True if the map's search field has opened the list. In this case, tapping a place returns to the map. */
  isMapSearch: boolean
  selectedPlace?: Place
}

interface MapNavigationBarListViewProps extends GlobalModalProps {
  shortcut: Shortcut
  style: StyleOf<'tarvik.locations.MapNavigationBarItem'>
}

/** Shows the client's places on top of any screen, first as a map, with a button that switches to the list. */
export function MapNavigationBarListView({ shortcut, style, updateModalProps, closeModal }: MapNavigationBarListViewProps) {
  const [{ isMap, isMapSearch, selectedPlace }, setView] = useState<Shown>({ isMap: true, isMapSearch: false })
  // The dialog would cover a screen that opens from a push message.
  useEffect(() => navigationRef.addListener('state', closeModal), [closeModal])
  const toggleMapView = useCallback(
    ({ source, place }: { source?: string; place?: Place } = {}) =>
      setView(view =>
        source === 'mapSearch'
          ? { ...view, isMap: !view.isMap, isMapSearch: true }
          : { isMap: !view.isMap, isMapSearch: false, selectedPlace: place },
      ),
    [],
  )

  useEffect(() => {
    const switchButton = (
      <View styleName="horizontal h-end md-gutter-right">
        <Button
          testID="locations.toggleMap"
          styleName="tight clear"
          hitSlop={{ top: 10, bottom: 10 }}
          onPress={() => toggleMapView()}
        >
          <Text allowFontScaling={false} style={style.buttonText}>
            {t(isMap ? 'navBarListViewButton' : 'navBarMapViewButton')}
          </Text>
        </Button>
      </View>
    )
    updateModalProps({ closeIcon: isMapSearch ? 'back' : 'close', rightComponent: isMapSearch ? undefined : switchButton })
  }, [isMap, isMapSearch, style, toggleMapView, updateModalProps])

  const route = useMemo(() => ({ params: { shortcut, screenId: 'map_navbar' } }), [shortcut])
  return (
    <MaterialPlacesListScreen
      {...{ route, selectedPlace, toggleMapView }}
      mapView={isMap}
      navigationFromMapSearch={isMapSearch}
    />
  )
}
