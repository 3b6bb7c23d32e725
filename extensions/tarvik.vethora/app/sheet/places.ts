import { type Entries, include, textFont, textStyle, variable, withAlpha } from '@app/kit'
import { onHeader } from 'brivola.navigation/app/look/variables'
import { navigationBarButton } from './shared'

const list = { [include]: ['commonPlacesListStyles'] as const, categories: {}, badge: { [include]: ['badgeStyle'] } }

const searchBar = {
  searchBarContainer: { [include]: ['searchBarContainer'] },
  searchBarTextInput: { [include]: ['searchBarTextInput'] },
  searchBarButton: { [include]: ['searchBarButton'] },
}

const details = { container: {}, backgroundColor: undefined, disclosureButtonText: {} }

const cluster = () => ({ map: {}, featuredColor: variable('featuredColor'), backgroundColor: variable('backgroundColor') })

export const placeEntries = {
  'tarvik.locations.PlacesList': () => list,
  'tarvik.locations.PlacesListWithIcons': () => list,
  'tarvik.locations.MaterialPlacesListScreen': () => ({ ...searchBar, refreshControl: { [include]: ['refreshControl'] } }),
  'tarvik.locations.MapList': () => ({
    ...searchBar,
    failure: { position: 'absolute', bottom: 0, left: 0, right: 0, backgroundColor: variable('backgroundColor') },
  }),
  'tarvik.locations.ClusterMapView': cluster,
  'tarvik.locations.ServersideClusteredMapView': cluster,
  'tarvik.locations.MediumPlaceDetails': () => ({
    ...details,
    container: { backgroundColor: variable('backgroundColor'), flex: 1 },
  }),
  'tarvik.locations.PlaceDetails': () => ({ ...details, backgroundColor: variable('backgroundColor') }),
  'tarvik.locations.PlaceDetailsFixedNavbar': () => details,
  'tarvik.locations.ScalablePlaceDetails': () => details,
  'tarvik.locations.BusinessStatus': () => ({ statusText: textStyle('errorText') }),
  // The photo is dark behind these texts in every theme.
  'tarvik.locations.PlacePhotoView': () => ({ 'tarvik.locations.BusinessStatus': { statusText: { color: '#ffb8ad' } } }),
  'tarvik.locations.MapNavigationBarItem': navigationBarButton,
  'tarvik.locations.LocationPickerModal': locationPicker,
} satisfies Entries

function locationPicker() {
  const { color, fontSize } = variable('text') ?? {}
  const headerText = textStyle('brivola.navigation.navBarText')
  const valueText = { ...textFont('normal'), flex: 1, fontSize, color }
  return {
    container: { flex: 1, flexDirection: 'row', alignItems: 'center', padding: variable('mediumGutter') },
    valueText,
    // Weaker than a chosen place, but still readable.
    placeholderText: { ...valueText, color: withAlpha(color, 0.7) },
    icon: { iconStyle: { color, marginLeft: variable('smallGutter') } },
    badge: { [include]: ['badgeStyle'] },
    navBarText: {
      ...headerText,
      color: onHeader(headerText.color),
      marginTop: 0,
      marginBottom: 0,
    },
    modalHeader: { leftComponent: { flex: 0 }, centerComponent: { flex: 0 }, rightComponent: { flex: 1 } },
  }
}
