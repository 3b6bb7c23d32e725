import { bindStyle, Divider, Icon, Row, Screen, Subtitle, Text, TouchableOpacity, View, variable, withAlpha } from '@app/kit'
import type { Id } from '@app/resources'
import { getRouteParams } from 'brivola.navigation/app/routing/routeParams'
import { useCallback, useMemo, useRef, useState } from 'react'
import { Keyboard } from 'react-native'
import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'
import { getFormattedAddress } from 'tarvik.vrelmont/app/texts/formats'
import noImage from '../assets/images/no_image.png'
import { MaterialPlaceDetailsView } from '../details/MaterialPlaceDetailsView'
import { ext } from '../names'
import { distanceText, type Place } from '../places'
import { BusinessStatus, StoredPlace } from '../rows/placeParts'
import { t } from '../texts'
import { listSettingsOf } from './listSettings'
import { PlaceRows } from './PlaceRows'
import { PlacesMap } from './PlacesMap'
import { SearchBox } from './SearchBox'
import { usePlaceList } from './usePlaceList'

interface MaterialPlacesListScreenProps {
  route?: { params?: object }
  /** Shows the places on a map instead of in a list. */
  mapView?: boolean
  /** Whether the customer opened the list by tapping the map's search field. The list's search field then gets the focus. */
  navigationFromMapSearch?: boolean
  selectedPlace?: Place
  toggleMapView?: (to: { source?: string; place?: Place }) => void
}

const muted = () => ({ color: withAlpha(variable('text.color'), 0.7) })

function PlaceRow({ place, onPress }: { place: Place; onPress: (place: Place) => void }) {
  const address = getFormattedAddress(place.address)
  const distance = distanceText(place)
  return (
    <>
      <TouchableOpacity accessibilityRole="button" onPress={() => onPress(place)}>
        <Row>
          <FastImage source={place.logo ? { uri: place.logo } : noImage} style={{ width: 50, height: 50 }} />
          <View testID={`locations.listItem${place.id}`} styleName="vertical stretch" style={{ flex: 1 }}>
            <Text styleName="bold-font">{place.name}</Text>
            <Text style={muted()}>{address}</Text>
            <BusinessStatus place={place} />
          </View>
          {distance !== '' && <Text style={{ textAlign: 'right', marginLeft: 10 }}>{distance}</Text>}
        </Row>
      </TouchableOpacity>
      <Divider styleName="line" style={{ marginHorizontal: 15 }} />
    </>
  )
}

function NoPlaces({ isSearch }: { isSearch: boolean }) {
  return (
    <View testID="locations.noPlaces" styleName="horizontal v-center lg-gutter">
      <Icon name="about" />
      <View styleName="md-gutter-left" style={{ flex: 1 }}>
        <Subtitle styleName="bold-font">{t(isSearch ? 'preview.noResultsErrorTitle' : 'preview.noContentErrorTitle')}</Subtitle>
        <Text>{t(isSearch ? 'preview.noResultsFoundMessage' : 'preview.noContentErrorMessage')}</Text>
      </View>
    </View>
  )
}

/** Lists places below a search field. Tapping a place opens a sheet with its details on top of the list. */
export const MaterialPlacesListScreen = bindStyle(ext('MaterialPlacesListScreen'))<MaterialPlacesListScreenProps>(props => {
  const { mapView = false, navigationFromMapSearch = false, selectedPlace, toggleMapView, style } = props
  const params = getRouteParams(props)
  const settings = useMemo(() => listSettingsOf(params.shortcut?.settings, params), [params])
  const list = usePlaceList(settings, params.screenId ?? ext('MaterialPlacesListScreen'), false)
  const [openPlace, setOpenPlace] = useState<Place>()

  const latest = useRef({ navigationFromMapSearch, toggleMapView })
  latest.current = { navigationFromMapSearch, toggleMapView }
  const press = useCallback((place: Place) => {
    // After a search, the on-screen keyboard would cover the sheet.
    Keyboard.dismiss()
    if (latest.current.navigationFromMapSearch) latest.current.toggleMapView?.({ place })
    // If the customer taps two places in quick succession, the first one opens.
    else setOpenPlace(open => open ?? place)
  }, [])
  const renderRow = useCallback((place: Place) => <PlaceRow place={place} onPress={press} />, [press])

  const content = mapView ? (
    <PlacesMap
      {...{ list, settings, selectedPlace }}
      renderSelectedMarkerView={(placeId: Id, passedPlace?: Place) => (
        <StoredPlace key={placeId} {...{ placeId, passedPlace }}>
          {place => <MaterialPlaceDetailsView place={place} />}
        </StoredPlace>
      )}
      onSearchPress={() => toggleMapView?.({ source: 'mapSearch' })}
    />
  ) : (
    <>
      <PlaceRows
        list={list}
        renderRow={renderRow}
        renderHeader={() => <View style={{ height: 30 }} />}
        emptyView={<NoPlaces isSearch={Boolean(list.searchText)} />}
        style={{ marginTop: 75 }}
      />
      <SearchBox
        style={style}
        value={list.searchText}
        autoFocus={navigationFromMapSearch}
        onChangeText={list.setSearchText}
        onClear={() => list.setSearchText('')}
      />
      {openPlace && <MaterialPlaceDetailsView showInList place={openPlace} onClose={() => setOpenPlace(undefined)} />}
    </>
  )
  return (
    <Screen testID="screen.placesSearch">
      {content}
      <View pointerEvents="none" style={topEdge} />
    </Screen>
  )
})

/** A line with a soft shadow at the top of the list or map. */
const topEdge = {
  position: 'absolute',
  top: 0,
  left: 0,
  right: 0,
  height: 0.5,
  zIndex: 100,
  backgroundColor: 'rgba(0,0,0,0.15)',
  boxShadow: '0 1px 4px rgba(0,0,0,0.25)',
}
