import { type Entries, mergeTheme } from '../style/mergeTheme'
import { variable } from '../style/variables'
import { boxEntries } from './boxes'
import { buttonEntries, buttonStyleResolver } from './buttons'
import { fieldEntries, radioStyleResolver } from './fields'
import { listEntries } from './lists'
import { mixins } from './mixins'
import { pictureEntries } from './pictures'
import { textEntries } from './texts'

/** The kit's style entries. They aren't in the components' files, because components are only loaded when they are rendered. */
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
