import { lazyPart } from '@app/framework'
import { setLoyaltyComponent } from 'tarvik.loyalty/app/classicHome/slots'
import { registerGenericTreeComponent } from 'tarvik.loyalty/app/configuredScreens/registries'
import { registerGlobalModalComponents } from 'tarvik.vrelmont/app/dialogs/globalModals'

const places = () => import('./app/placeScreens')
const choice = () => import('./app/picker/placeChoice')
const preferredLocation = lazyPart(async () => (await choice()).PreferredLocation)

registerGenericTreeComponent('PreferredLocation', preferredLocation)
// In their settings, clients can add the favourite place to the home screen.
setLoyaltyComponent(preferredLocation)
registerGlobalModalComponents({
  MapNavigationBarListView: lazyPart(async () => (await places()).MapNavigationBarListView),
})

export { screens } from './app/screens'
export { appDidMount } from './app/state/requests'
export { reducer } from './app/state/state'
export { brivola } from './app/texts'

// Other extensions find these exports with `getExtension`.

export { fetchOverviewData, fetchPlaces, hasPlaces } from './app/state/requests'
export { getFetchedPlaces, getPlacesOverview } from './app/state/state'
export { preferredLocation as PreferredLocation }
export const PlaceIconView = lazyPart(async () => (await places()).PlaceIconView)
export const MapNavigationBarItem = lazyPart(
  async () => (await import('./app/navigationBar/MapNavigationBarItem')).MapNavigationBarItem,
)
export const LocationPicker = lazyPart(async () => (await choice()).LocationPicker)
export const LocationPickerModal = lazyPart(async () => (await choice()).LocationPickerModal)
