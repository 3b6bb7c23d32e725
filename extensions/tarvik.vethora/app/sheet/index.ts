import type { Style } from '@app/kit'
import { closingEntries } from './closing'
import { communityEntries } from './community'
import { customerCardEntries } from './customerCard'
import { featureEntries } from './features'
import { kitEntries } from './kit'
import { loginEntries } from './login'
import { loyaltyEntries } from './loyalty'
import { mixins } from './mixins'
import { type Shared, sharedValues } from './shared'

const pieces: ((shared: Shared) => Style)[] = [
  mixins,
  kitEntries,
  loginEntries,
  customerCardEntries,
  communityEntries,
  loyaltyEntries,
  featureEntries,
  closingEntries,
]

/** The app's main style sheet: named mixins and one entry for each component. */
export function styleSheet(): Style {
  const shared = sharedValues()
  return Object.assign({}, ...pieces.map(entries => entries(shared)))
}
