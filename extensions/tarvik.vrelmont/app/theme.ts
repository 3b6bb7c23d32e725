import type { Entries } from '@app/kit'
import { amountPickerEntries, buttonEntries, cardSectionEntries } from './buttons/buttons.entry'
import { modalEntries, termsEntries } from './dialogs/dialogs.entry'
import { filterEntries, sortEntries } from './lists/lists.entry'
import { navigationBarEntries } from './navigation/header.entry'
import { pictureEntries } from './pictures/pictures.entry'
import { bannerEntries, introSliderEntries } from './slides/slides.entry'
import { htmlEntries } from './texts/VrelHtml.entry'

/** The styles of this extension's components; each lies beside its component. */
export const themeStyles: Entries = {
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
}
