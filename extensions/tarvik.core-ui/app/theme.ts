import { buttonStyleResolver, radioStyleResolver, type Style, scopedVariables } from '@app/kit'
import { bottomSheetStyleResolver } from './bottomSheet/BottomSheet.entry'
import { cardEntries } from './cards/cards.entry'
import { ext } from './names'
import { sortStyleResolver } from './sort/Sort.entry'
import { tabStyleResolver } from './tabs/TabBar.entry'

/** This extension's own group of the theme's variables first, then the global ones. */
const variable = scopedVariables(ext())

const resolvers = [
  cardEntries,
  tabStyleResolver,
  radioStyleResolver,
  buttonStyleResolver,
  sortStyleResolver,
  bottomSheetStyleResolver,
]

/** The styles of this extension's components; each lies beside its component. */
export const themeStyles = (): Style => Object.assign({}, ...resolvers.map(resolve => resolve(variable)))
