/* The base entry of every component lies beside it, in `components/<Name>.entry.ts`: light, so that the theme is ready before any component is loaded. */
import { buttonEntries } from '../components/Button.entry'
import { buttonStyleResolver } from '../components/ButtonGroup.entry'
import { cardEntries } from '../components/Card.entry'
import { carouselEntries } from '../components/Carousel.entry'
import { dividerEntries } from '../components/Divider.entry'
import { dropDownMenuEntries } from '../components/DropDownMenu.entry'
import { emptyStateViewEntries } from '../components/EmptyStateView.entry'
import { formGroupEntries } from '../components/FormGroup.entry'
import { gridRowEntries } from '../components/GridRow.entry'
import { htmlEntries } from '../components/Html.entry'
import { iconEntries } from '../components/Icon.entry'
import { imageEntries } from '../components/Image.entry'
import { imageBackgroundEntries } from '../components/ImageBackground.entry'
import { lightboxEntries } from '../components/Lightbox.entry'
import { listEntries } from '../components/List.entry'
import { listViewEntries } from '../components/ListView.entry'
import { mapEntries } from '../components/Map.entry'
import { navigationBarEntries } from '../components/NavigationBar.entry'
import { overlayEntries } from '../components/Overlay.entry'
import { pageIndicatorsEntries } from '../components/PageIndicators.entry'
import { progressBarEntries } from '../components/ProgressBar.entry'
import { radioStyleResolver } from '../components/Radio.entry'
import { rowEntries } from '../components/Row.entry'
import { screenEntries } from '../components/Screen.entry'
import { scrollViewEntries } from '../components/ScrollView.entry'
import { searchFieldEntries } from '../components/SearchField.entry'
import { shareButtonEntries } from '../components/ShareButton.entry'
import { shimmerPlaceholderEntries } from '../components/ShimmerPlaceholder.entry'
import { spinnerEntries } from '../components/Spinner.entry'
import { switchEntries } from '../components/Switch.entry'
import { textEntries } from '../components/Text.entry'
import { textInputEntries } from '../components/TextInput.entry'
import { tileEntries } from '../components/Tile.entry'
import { toastEntries } from '../components/Toast.entry'
import { touchableOpacityEntries } from '../components/TouchableOpacity.entry'
import { videoEntries } from '../components/Video.entry'
import { viewEntries } from '../components/View.entry'
import type { Style } from '../style/merge'
import { variable } from '../style/variables'
import { mixins } from './mixins'

const entries = [
  buttonEntries,
  cardEntries,
  carouselEntries,
  dividerEntries,
  dropDownMenuEntries,
  emptyStateViewEntries,
  formGroupEntries,
  gridRowEntries,
  htmlEntries,
  iconEntries,
  imageEntries,
  imageBackgroundEntries,
  lightboxEntries,
  listEntries,
  listViewEntries,
  mapEntries,
  navigationBarEntries,
  overlayEntries,
  pageIndicatorsEntries,
  progressBarEntries,
  rowEntries,
  screenEntries,
  scrollViewEntries,
  searchFieldEntries,
  shareButtonEntries,
  shimmerPlaceholderEntries,
  spinnerEntries,
  switchEntries,
  textEntries,
  textInputEntries,
  tileEntries,
  toastEntries,
  touchableOpacityEntries,
  videoEntries,
  viewEntries,
]

/** The kit's own look under the variables of the moment; an app style is laid over it with `mergeTheme`. */
export function baseTheme(): Style {
  return Object.assign(mixins(), ...entries.map(make => make()), radioStyleResolver(variable), buttonStyleResolver(variable))
}
