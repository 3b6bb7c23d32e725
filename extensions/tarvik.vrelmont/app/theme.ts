import type { Entries } from '@app/kit'
import { modalEntries, termsEntries } from './dialogs/dialogs.style'
import { filterEntries } from './lists/lists.style'
import { navigationBarEntries } from './navigation/header.style'
import { bannerEntries, introSliderEntries } from './slides/slides.style'
import { htmlEntries } from './texts/VrelHtml.style'

/** The styles of this extension's components. Each file lies next to its component. */
export const themeStyles = {
  ...htmlEntries,
  ...filterEntries,
  ...introSliderEntries,
  ...bannerEntries,
  ...termsEntries,
  ...modalEntries,
  ...navigationBarEntries,
} satisfies Entries
