// One file for all: whoever finds an event in the list or on the map opens it.
export { LargeEventDetailsScreen, MediumEventDetailsScreen } from './details/EventDetailsScreens'
export { EventsScreen, GridEventsScreen } from './list/EventsScreen'
