// What other extensions may use.
export { fetchOverviewData, fetchPlaces } from './app/state/requests'
export { getFetchedPlaces, getPlacesOverview } from './app/state/state'
