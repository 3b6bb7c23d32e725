// Loaded together, because most customers who open the list also open an event.
export { LargeEventDetailsScreen, MediumEventDetailsScreen } from './details/EventDetailsScreens'
export { EventsScreen, GridEventsScreen } from './list/EventsScreen'
