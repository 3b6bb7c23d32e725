import { easeLayout } from '@app/device/reduced-motion'
import {
  type AnyComponent,
  bindStyle,
  Caption,
  Divider,
  DropDownMenu,
  Screen,
  ScrollView,
  SearchField,
  type StyleOf,
  View,
} from '@app/kit'
import type { Id } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { isAuthenticated } from 'brivola.application/app/customer/selectors'
import { HeaderLeft } from 'brivola.navigation/app/header/HeaderLeft'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { useCallback, useLayoutEffect, useMemo, useState } from 'react'
import { GenericFilter } from 'tarvik.vrelmont/app/lists/GenericFilter'
import { GenericNavigationBarItem } from 'tarvik.vrelmont/app/navigation/headerItems'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { ext } from '../names'
import type { Place } from '../places'
import { PlaceIconView } from '../rows/PlaceIconView'
import { PlacePhoto } from '../rows/PlacePhotoView'
import { StoredPlace } from '../rows/placeParts'
import { t } from '../texts'
import { FeaturedPlaces } from './FeaturedPlaces'
import { type ListSettings, listSettingsOf } from './listSettings'
import { PlaceRows } from './PlaceRows'
import { PlacesMap } from './PlacesMap'
import { usePlaceList } from './usePlaceList'

type Look = StyleOf<'tarvik.locations.PlacesList' | 'tarvik.locations.PlacesListWithIcons'>

/** Sets the header's buttons: one for the search, one that switches between list and map. */
function useHeader(
  navigation: ScreenProps['navigation'],
  settings: ListSettings,
  style: Look,
  setSearchText: (text: string) => void,
) {
  const [isMap, setMap] = useState(false)
  const [isSearching, setSearching] = useState(false)
  const { enableSearch, searchPosition, showMapView } = settings
  const toggleSearch = useCallback(() => {
    easeLayout()
    // Without its field, nobody would see that the list still only contains the places found.
    setSearchText('')
    setSearching(isShown => !isShown)
  }, [setSearchText])
  useLayoutEffect(() => {
    const searchAt = enableSearch === 'yes' ? searchPosition : undefined
    const toggleMap = () => {
      easeLayout()
      setMap(!isMap)
    }
    const icon = isSearching ? 'close' : 'search'
    const search = !isMap && (
      <GenericNavigationBarItem
        testID="locations.search"
        nodeName="IconNode"
        iconName={icon}
        iconRestProps={{ defaultIcon: icon }}
        accessibilityLabel={t(isSearching ? 'accessibility.closeLabel' : 'navBarSearchPlaceholder')}
        action={{ handler: toggleSearch }}
      />
    )
    navigation.setOptions({
      ...(searchAt === 'left' && {
        headerLeft: (props: object) => (
          <View styleName="horizontal v-center">
            <HeaderLeft {...props} navigation={navigation} />
            {search}
          </View>
        ),
      }),
      headerRight: () => (
        <View styleName="horizontal v-center">
          {searchAt === 'right' && search}
          {showMapView === 'yes' && (
            <GenericNavigationBarItem
              testID="locations.toggleMap"
              nodeName="TextNode"
              text={t(isMap ? 'navBarListViewButton' : 'navBarMapViewButton')}
              textStyle={style.navBarText}
              action={{ handler: toggleMap }}
            />
          )}
        </View>
      ),
    })
  }, [navigation, isMap, isSearching, toggleSearch, enableSearch, searchPosition, showMapView, style])
  return { isMap, isSearching, toggleSearch }
}

/** Shows a text from the client's settings above the list. */
function Explanation() {
  const text = useSelector(state => getVrelSettings(state, 'locations')?.places_list_screen_explanation)
  if (typeof text !== 'string' || !text) return null
  return (
    <>
      <View style={{ marginHorizontal: 15, marginBottom: 5 }}>
        <Caption styleName="md-gutter-vertical">{t('placesList.placesCaption')}</Caption>
        <VrelHtml styleName="no-gutter" html={text} />
      </View>
      <Divider styleName="line" />
    </>
  )
}

const createScreen = (name: 'PlacesList' | 'PlacesListWithIcons', Row: AnyComponent) =>
  bindStyle(ext(name))<ScreenProps>(({ navigation, route, style }) => {
    const params = getRouteParams({ route })
    const settings = useMemo(() => listSettingsOf(params.shortcut?.settings, params), [params])
    const list = usePlaceList(settings, params.screenId ?? ext(name))
    const { setSearchText } = list
    const { isMap, isSearching, toggleSearch } = useHeader(navigation, settings, style, setSearchText)
    const authenticated = useSelector(isAuthenticated)
    const { badge } = style

    // Draws the card of a pressed pin. The details screen gets this function, too, because its map shows the same cards.
    const renderSelectedMarkerView = useCallback(
      function renderCard(placeId: Id, passedPlace?: Place) {
        const cardProps = { navigation, badgeStyle: badge, renderSelectedMarkerView: renderCard }
        return <StoredPlace {...{ placeId, passedPlace }}>{place => <PlaceIconView place={place} {...cardProps} />}</StoredPlace>
      },
      [navigation, badge],
    )
    const renderRow = useCallback(
      (place: Place) => <Row {...{ place, navigation, authenticated, renderSelectedMarkerView }} badgeStyle={badge} />,
      [navigation, badge, authenticated, renderSelectedMarkerView],
    )
    return (
      <Screen testID="screen.placesList">
        {isSearching && (
          <SearchField
            testID="locations.searchField"
            autoFocus
            placeholder={t('navBarSearchPlaceholder')}
            value={list.searchText}
            onChangeText={setSearchText}
            onClear={toggleSearch}
            style={style.searchField}
          />
        )}
        {list.filters.length > 0 && (
          <ScrollView style={filterArea}>
            <GenericFilter filters={list.filters} onFilterChange={list.changeFilter} style={filterStyle} />
          </ScrollView>
        )}
        {list.categories.length > 1 && (
          <DropDownMenu
            testID="locations.categories"
            styleName="horizontal"
            options={list.categories}
            selected={list.selectedCategory}
            titleKey="name"
            valueKey="id"
            onSelect={list.selectCategory}
            style={style.categories}
          />
        )}
        {isMap ? (
          <PlacesMap {...{ list, settings, renderSelectedMarkerView }} />
        ) : (
          <PlaceRows
            list={list}
            renderRow={renderRow}
            renderHeader={() => (
              <>
                <Explanation />
                {!list.searchText && (
                  <FeaturedPlaces places={list.featured} height={settings.swiperHeight} navigation={navigation} />
                )}
              </>
            )}
          />
        )}
      </Screen>
    )
  })

/** Leaves room for the places if there are many filters. */
const filterArea = { flexGrow: 0, flexShrink: 0, maxHeight: '50%' }
const filterStyle = { container: { marginHorizontal: 15, marginVertical: 20 } }

/** Lists the client's places as photos. */
export const PlacesListScreen = createScreen('PlacesList', PlacePhoto)
export const PlacesListWithIcons = createScreen('PlacesListWithIcons', PlaceIconView)
