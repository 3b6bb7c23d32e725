import { buttonStyleResolver, type Entries, radioStyleResolver, scopedVariables } from '@app/kit'
import { bottomSheetStyleResolver } from './bottomSheet/BottomSheet.style'
import { amountPickerEntries, buttonEntries, cardSectionEntries } from './buttons/buttons.style'
import { cardEntries } from './cards/cards.style'
import { spinnerEntries } from './FullScreenSpinner.style'
import { ext } from './names'
import { pictureEntries } from './pictures/pictures.style'
import { genericSortEntries } from './sort/GenericSort.style'
import { sortStyleResolver } from './sort/Sort.style'
import { tabStyleResolver } from './tabs/TabBar.style'

/** Looks up a theme variable in this extension's group first, then among the global ones. */
const variable = scopedVariables(ext())

/** The styles of this extension's components. Each file lies next to its component. */
export const themeStyles = {
  ...buttonEntries,
  ...cardSectionEntries,
  ...amountPickerEntries,
  ...pictureEntries,
  ...genericSortEntries,
  ...spinnerEntries,
  ...cardEntries(variable),
  ...tabStyleResolver(variable),
  ...radioStyleResolver(variable),
  ...buttonStyleResolver(variable),
  ...sortStyleResolver(variable),
  ...bottomSheetStyleResolver(variable),
} satisfies Entries
