import type { TreeDependency } from '@app/framework'
import { bindStyle, Screen, View } from '@app/kit'
import { type ResourceList, useOnChange, useOnReturn } from '@app/resources'
import { triggerEvent } from 'brivola.analytics/app/actions'
import { SearchInput } from 'brivola.cms/app/lists/CmsHeader'
import { layoutOf } from 'brivola.cms/app/lists/ContentItem'
import { FilteredContentList } from 'brivola.cms/app/lists/FilteredContentList'
import { useContentFilterButton, useFilteredContent } from 'brivola.cms/app/lists/useFilteredContent'
import { t as contentText } from 'brivola.cms/app/texts'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useDispatch } from 'brivola.redux/app/state'
import { useCallback, useEffect, useMemo, useState } from 'react'
import { GenericNavigationBarItem } from 'tarvik.vrelmont/app/navigation/headerItems'
import { BannerSwiper } from 'tarvik.vrelmont/app/slides/BannerSwiper'
import { addToCalendar } from '../addToCalendar'
import { FeaturedEventView, GridEventView, listLayouts } from '../EventViews'
import { getMarkersFromEvents } from '../eventPlaces'
import { ext } from '../names'
import { type Event, fetchEvents, getLatestEvents } from '../state'
import { t } from '../texts'
import { EventsMap } from './EventsMap'

const openDetailsScreen = (event: Event) => navigateTo(ext('EventDetailsScreen'), { title: event.name ?? '', event })

/** Returns the header's button that switches between list and map. It is hidden if the map would be empty. */
function useMapSwitch({ items, status }: ResourceList<Event>) {
  const isPlaced = useMemo(() => getMarkersFromEvents(items).length > 0, [items])
  // The first page may only contain online events. The map loads the others.
  const hasPins = isPlaced || status.hasMore
  const [isMap, setMap] = useState(false)
  const text = contentText(isMap ? 'navBarListViewButton' : 'navBarMapViewButton')
  const mapSwitch = useMemo(
    () =>
      hasPins ? (
        <GenericNavigationBarItem
          testID="events.toggleMap"
          nodeName="TextNode"
          text={text}
          action={{ handler: () => setMap(!isMap) }}
        />
      ) : null,
    [hasPins, isMap, text],
  )
  // Shows the list if the map would be empty, because it has no button to leave it then. If there are events, the list stays:
  // otherwise, the map would return while it loads, and forget the filter.
  const isEmpty = !hasPins && !status.isBusy
  if (isMap && isEmpty && items.length) setMap(false)
  return { isMap: isMap && !isEmpty, mapSwitch }
}

const load = (banner?: TreeDependency) => Promise.resolve(banner?.func()).catch(() => undefined)

/** Loads the data of the banner above the list. */
function useBannerLoading() {
  const [banner, setBanner] = useState<TreeDependency>()
  useEffect(() => void load(banner), [banner])
  useOnReturn(() => load(banner))
  useOnChange('language', () => load(banner))
  // A login discards what was still loading.
  useOnChange('customer', () => load(banner))
  return useCallback((_: boolean, dependencies: TreeDependency[] = []) => setBanner(dependencies[0]), [])
}

const createScreen = (name: 'EventsScreen' | 'GridEventsScreen', isGrid: boolean) =>
  bindStyle(ext(name))<ScreenProps<{ groupId?: string }>>(props => {
    const dispatch = useDispatch()
    const { shortcut, screenSettings = {}, groupId } = getRouteParams(props)
    const { bannerKey, isInAppContentSearchEnabled = true } = shortcut?.settings ?? {}
    const { listType, hasFeaturedItem } = screenSettings
    const content = useFilteredContent<Event>(props, { lists: getLatestEvents, load: fetchEvents, groupId })
    const { list, filters, searchText, setSearchText } = content
    const loadBanner = useBannerLoading()
    const { isMap, mapSwitch } = useMapSwitch(list)
    const filterButton = useContentFilterButton(props, filters, { isHidden: isMap, rightItem: mapSwitch })

    const item = useMemo(() => {
      const action = (event: Event) => {
        void addToCalendar(event)
        dispatch(triggerEvent('Event', 'Add to calendar', { label: event.name }))
      }
      return { onPress: openDetailsScreen, action }
    }, [dispatch])
    const Item = useMemo(() => (isGrid ? GridEventView : layoutOf(listLayouts, listType)), [listType])
    const renderItem = useCallback((event: Event) => <Item event={event} {...item} />, [Item, item])
    const renderFeaturedItem = useCallback((event: Event) => <FeaturedEventView event={event} {...item} />, [item])
    return (
      <Screen testID="screen.events">
        {isInAppContentSearchEnabled && (
          <SearchInput input={searchText} onChangeText={setSearchText} onClearPress={() => setSearchText('')} />
        )}
        {isMap ? (
          // A new key resets the map, so that it shows the area of the events found.
          <EventsMap key={content.search} list={list} {...item} style={props.style.eventDetails} />
        ) : (
          <FilteredContentList
            testID="events.list"
            {...{ content, renderItem, renderFeaturedItem, isGrid, hasFeaturedItem }}
            {...filterButton}
            header={
              bannerKey && (
                <View styleName="md-gutter-top">
                  <BannerSwiper collectionKey={bannerKey} horizontalOffset={15} componentMounted={loadBanner} />
                </View>
              )
            }
            noneText={t('noEventsFound')}
            noneFilteredText={t('noFilteredEventsFound')}
            style={props.style}
          />
        )}
      </Screen>
    )
  })

export const EventsScreen = createScreen('EventsScreen', false)
export const GridEventsScreen = createScreen('GridEventsScreen', true)
