import type { Entries } from '@app/kit'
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
export const loginEntries: Entries = {
  ...onboardingEntries,
  ...signInEntries,
  ...otherAccountEntries,
  ...clientLoginEntries,
  ...registrationEntries,
  ...groupedRegistrationEntries,
  ...termsEntries,
  ...gateEntries,
  ...fieldEntries,
}
