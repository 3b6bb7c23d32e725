// These screens are loaded together, because customers open events from the list.
export { LargeEventDetailsScreen, MediumEventDetailsScreen } from './details/EventDetailsScreens'
export { EventsScreen, GridEventsScreen } from './list/EventsScreen'
