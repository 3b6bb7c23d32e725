import { type Entries, mergeTheme } from '../style/mergeTheme'
import { variable } from '../style/variables'
import { boxEntries } from './boxes'
import { buttonEntries, buttonStyleResolver } from './buttons'
import { fieldEntries, radioStyleResolver } from './fields'
import { listEntries } from './lists'
import { mixins } from './mixins'
import { pictureEntries } from './pictures'
import { textEntries } from './texts'

/** The kit's own entries. They stand apart from the components, whose code is first needed when they are drawn. */
export const baseEntries = {
  ...mixins,
  ...boxEntries,
  ...textEntries,
  ...buttonEntries,
  ...buttonStyleResolver(variable),
  ...pictureEntries,
  ...fieldEntries,
  ...radioStyleResolver(variable),
  ...listEntries,
} satisfies Entries

/** The kit's own look under the variables of the moment. */
export const baseTheme = () => mergeTheme(baseEntries, {})
