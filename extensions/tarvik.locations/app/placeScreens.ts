// Bundled into one chunk, because customers open maps and details from the list.
export { MediumPlaceDetails, PlaceDetails, PlaceDetailsFixedNavbar, ScalablePlaceDetails } from './details/PlaceDetailsScreens'
export { SinglePlaceMap } from './details/SinglePlaceMap'
export { MaterialPlacesListScreen } from './list/MaterialPlacesListScreen'
export { PlacesListScreen, PlacesListWithIcons } from './list/PlacesListScreen'
export { MapNavigationBarListView } from './navigationBar/MapNavigationBarListView'
export { PlaceIconView } from './rows/PlaceIconView'
