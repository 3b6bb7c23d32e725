import { lazyScreen } from '@app/framework'

const events = () => import('./eventScreens')

const list = lazyScreen(async () => ({ default: (await events()).EventsScreen }))
const grid = lazyScreen(async () => ({ default: (await events()).GridEventsScreen }))
const event = lazyScreen(async () => ({ default: (await events()).MediumEventDetailsScreen }))
const largeEvent = lazyScreen(async () => ({ default: (await events()).LargeEventDetailsScreen }))

/** Clients' configurations use these names. Many of them open the same screen, with different settings. */
export const screens = {
  GridEventsScreen: grid,
  EventsScreen: grid,
  FixedGridEventsScreen: grid,
  CompactListEventsScreen: list,
  FeaturedCompactListEventsScreen: list,
  LargeListEventsScreen: list,
  MediumListEventsScreen: list,
  FeaturedMediumListEventsScreen: list,
  TileListEventsScreen: list,
  MediumEventDetailsScreen: event,
  LargeEventDetailsScreen: largeEvent,
  EventDetailsScreen: largeEvent,
  SolidNavbarMediumEventDetailsScreen: event,
  SolidNavbarLargeEventDetailsScreen: largeEvent,
  ClearNavbarMediumEventDetailsScreen: event,
  SingleEventMapScreen: lazyScreen(() => import('brivola.cms/app/details/MarkerMapScreen')),
}
