import { lazyScreen } from '@app/framework'

const places = () => import('./placeScreens')

export const screens = {
  PlacesListScreen: lazyScreen(async () => ({ default: (await places()).PlacesListScreen })),
  PlacesListWithIcons: lazyScreen(async () => ({ default: (await places()).PlacesListWithIcons })),
  MaterialPlacesListScreen: lazyScreen(async () => ({ default: (await places()).MaterialPlacesListScreen })),
  PlaceDetails: lazyScreen(async () => ({ default: (await places()).PlaceDetails })),
  PlaceDetailsFixedNavbar: lazyScreen(async () => ({ default: (await places()).PlaceDetailsFixedNavbar })),
  MediumPlaceDetails: lazyScreen(async () => ({ default: (await places()).MediumPlaceDetails })),
  ScalablePlaceDetails: lazyScreen(async () => ({ default: (await places()).ScalablePlaceDetails })),
  SinglePlaceMap: lazyScreen(async () => ({ default: (await places()).SinglePlaceMap })),
}
