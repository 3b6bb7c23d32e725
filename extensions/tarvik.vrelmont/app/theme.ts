import type { Style } from '@app/kit'
import { amountPickerEntries } from './amount/AmountPicker.entry'
import { buttonEntries } from './buttons/buttons.entry'
import { cardSectionEntries } from './cardSection/VrelCardSection.entry'
import { filterEntries } from './filter/GenericFilter.entry'
import { modalEntries } from './modal/modals.entry'
import { navigationBarEntries } from './navigationBar/navigationBar.entry'
import { pictureEntries } from './pictures/pictures.entry'
import { bannerEntries } from './slides/BannerSwiper.entry'
import { introSliderEntries } from './slides/VrelIntroSlider.entry'
import { sortEntries } from './sort/GenericSort.entry'
import { termsEntries } from './terms/TermsComponent.entry'
import { htmlEntries } from './texts/VrelHtml.entry'

const entries = [
  htmlEntries,
  filterEntries,
  sortEntries,
  buttonEntries,
  cardSectionEntries,
  introSliderEntries,
  bannerEntries,
  termsEntries,
  modalEntries,
  navigationBarEntries,
  amountPickerEntries,
  pictureEntries,
]

/** The styles of this extension's components; each lies beside its component. */
export const themeStyles = (): Style => Object.assign({}, ...entries.map(make => make()))
