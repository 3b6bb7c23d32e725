import { type Entries, mergeTheme } from '../style/mergeTheme'
import { variable } from '../style/variables'
import { boxEntries } from './boxes'
import { buttonEntries, buttonStyleResolver } from './buttons'
import { fieldEntries, radioStyleResolver } from './fields'
import { listEntries } from './lists'
import { mixins } from './mixins'
import { pictureEntries } from './pictures'
import { textEntries } from './texts'

/** The kit's style entries. Separate from the components, whose code is only loaded when they are rendered. */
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

/** Returns the kit's own style with the current theme variables. */
export const baseTheme = () => mergeTheme(baseEntries, {})
