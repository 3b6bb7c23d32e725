import { lazyScreen } from '@app/framework'

const details = () => import('./details/PlaceDetailsScreens')
const lists = () => import('./list/PlacesListScreen')

export const screens = {
  PlacesListScreen: lazyScreen(async () => ({ default: (await lists()).PlacesListScreen })),
  PlacesListWithIcons: lazyScreen(async () => ({ default: (await lists()).PlacesListWithIcons })),
  MaterialPlacesListScreen: lazyScreen(async () => ({
    default: (await import('./list/MaterialPlacesListScreen')).MaterialPlacesListScreen,
  })),
  PlaceDetails: lazyScreen(async () => ({ default: (await details()).PlaceDetails })),
  PlaceDetailsFixedNavbar: lazyScreen(async () => ({ default: (await details()).PlaceDetailsFixedNavbar })),
  MediumPlaceDetails: lazyScreen(async () => ({ default: (await details()).MediumPlaceDetails })),
  ScalablePlaceDetails: lazyScreen(async () => ({ default: (await details()).ScalablePlaceDetails })),
  SinglePlaceMap: lazyScreen(async () => ({ default: (await import('./details/SinglePlaceMap')).SinglePlaceMap })),
}
