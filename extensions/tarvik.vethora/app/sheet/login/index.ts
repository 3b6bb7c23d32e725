import type { Style } from '@app/kit'
import type { Shared } from '../shared'
import { clientLoginEntries } from './clientLogins'
import { fieldEntries } from './fields'
import { gateEntries } from './gates'
import { groupedRegistrationEntries } from './groupedRegistration'
import { onboardingEntries } from './onboarding'
import { otherAccountEntries } from './otherAccounts'
import { registrationEntries } from './registration'
import { signInEntries } from './signIn'
import { termsEntries } from './terms'

/** Everything up to a signed-in customer. */
export const loginEntries = (shared: Shared): Style => ({
  ...onboardingEntries(),
  ...signInEntries(),
  ...otherAccountEntries(shared),
  ...clientLoginEntries(),
  ...registrationEntries(),
  ...groupedRegistrationEntries(),
  ...termsEntries(),
  ...gateEntries(),
  ...fieldEntries(),
})
