import { lazyScreen } from '@app/framework'
import { loginRequired } from 'tarvik.auth/app/protectedScreens/loginRequired'

const lists = () => import('./list/EventsScreen')
const details = () => import('./details/EventDetailsScreens')

const list = loginRequired(lazyScreen(async () => ({ default: (await lists()).EventsScreen })))
const grid = loginRequired(lazyScreen(async () => ({ default: (await lists()).GridEventsScreen })))
const event = loginRequired(lazyScreen(async () => ({ default: (await details()).MediumEventDetailsScreen })))
const largeEvent = loginRequired(lazyScreen(async () => ({ default: (await details()).LargeEventDetailsScreen })))

/** Configurations name a look, too; what it is like stands in the screen's settings. */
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
  SingleEventMapScreen: loginRequired(lazyScreen(() => import('brivola.cms/app/details/MarkerMapScreen'))),
}
