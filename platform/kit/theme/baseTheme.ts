import { buttonEntries, buttonStyleResolver } from '../components/Button'
import { dropDownMenuEntries } from '../components/DropDownMenu'
import { emptyStateViewEntries } from '../components/EmptyStateView'
import { htmlEntries } from '../components/Html'
import { iconEntries } from '../components/Icon'
import { imageEntries } from '../components/Image'
import { lightboxEntries } from '../components/Lightbox'
import { listEntries } from '../components/List'
import { listViewEntries } from '../components/ListView'
import { navigationBarEntries } from '../components/NavigationBar'
import { carouselEntries } from '../components/PageIndicators'
import { progressEntries } from '../components/progress'
import { radioStyleResolver } from '../components/Radio'
import { scrollViewEntries } from '../components/ScrollView'
import { searchFieldEntries } from '../components/SearchField'
import { shareButtonEntries } from '../components/ShareButton'
import { switchEntries } from '../components/Switch'
import { surfaceEntries } from '../components/surfaces'
import { textEntries } from '../components/Text'
import { textInputEntries } from '../components/TextInput'
import { toastEntries } from '../components/Toast'
import { touchableOpacityEntries } from '../components/TouchableOpacity'
import { viewEntries } from '../components/View'
import { scaled } from '../style/deviceSizes'
import { include, type Style } from '../style/merge'
import { variable } from '../style/variables'
import { mixins } from './mixins'

/** Players and maps are loaded when they are first drawn, their entries with the theme. */
const laterEntries = (): Style => ({
  'brivola.ui.Video': {
    [include]: ['commonVariants', 'guttersMargin'],
    width: '100%',
    aspectRatio: 16 / 9,
    backgroundColor: '#000000',
  },
  'brivola.ui.MapView': { flex: 1 },
  'brivola.ui.InlineMap': { height: scaled(160), '.medium-tall': { height: scaled(200) } },
})

/** Each entry stands beside its component. */
const entries = [
  viewEntries,
  surfaceEntries,
  textEntries,
  touchableOpacityEntries,
  buttonEntries,
  shareButtonEntries,
  iconEntries,
  imageEntries,
  lightboxEntries,
  carouselEntries,
  textInputEntries,
  searchFieldEntries,
  switchEntries,
  dropDownMenuEntries,
  scrollViewEntries,
  listEntries,
  listViewEntries,
  emptyStateViewEntries,
  progressEntries,
  toastEntries,
  navigationBarEntries,
  htmlEntries,
  laterEntries,
]

/** The kit's own look under the variables of the moment; an app style is laid over it with `mergeTheme`. */
export function baseTheme(): Style {
  return Object.assign(mixins(), ...entries.map(make => make()), radioStyleResolver(variable), buttonStyleResolver(variable))
}
