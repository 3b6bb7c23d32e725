import type { Entries } from '@app/kit'
import { amountPickerEntries, buttonEntries, cardSectionEntries } from './buttons/buttons.style'
import { modalEntries, termsEntries } from './dialogs/dialogs.style'
import { filterEntries, sortEntries } from './lists/lists.style'
import { navigationBarEntries } from './navigation/header.style'
import { pictureEntries } from './pictures/pictures.style'
import { bannerEntries, introSliderEntries } from './slides/slides.style'
import { htmlEntries } from './texts/VrelHtml.style'

/** The styles of this extension's components; each lies beside its component. */
export const themeStyles = {
  ...htmlEntries,
  ...filterEntries,
  ...sortEntries,
  ...buttonEntries,
  ...cardSectionEntries,
  ...introSliderEntries,
  ...bannerEntries,
  ...termsEntries,
  ...modalEntries,
  ...navigationBarEntries,
  ...amountPickerEntries,
  ...pictureEntries,
} satisfies Entries
