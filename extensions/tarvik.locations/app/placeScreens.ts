// One file for all: whoever finds a place in the list looks at it on the map, or opens it.
export { MediumPlaceDetails, PlaceDetails, PlaceDetailsFixedNavbar, ScalablePlaceDetails } from './details/PlaceDetailsScreens'
export { SinglePlaceMap } from './details/SinglePlaceMap'
export { MaterialPlacesListScreen } from './list/MaterialPlacesListScreen'
export { PlacesListScreen, PlacesListWithIcons } from './list/PlacesListScreen'
export { MapNavigationBarListView } from './navigationBar/MapNavigationBarListView'
export { PlaceIconView } from './rows/PlaceIconView'
