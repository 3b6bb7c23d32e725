import type { Entries } from '@app/kit'
import { accountEntries } from './account'
import { activityEntries } from './activities'
import { builtScreenEntries } from './builtScreens'
import { congratulationEntries } from './congratulations'
import { homeEntries } from './home'
import { invitationEntries } from './invitations'
import { pointEntries } from './points'
import { profileEntries } from './profile'
import { redemptionEntries } from './redemption'
import { rewardEntries } from './rewards'
import { voucherEntries } from './vouchers'

/** Points and rewards, and the customer's account. */
export const loyaltyEntries: Entries = {
  ...homeEntries,
  ...pointEntries,
  ...activityEntries,
  ...rewardEntries,
  ...redemptionEntries,
  ...voucherEntries,
  ...congratulationEntries,
  ...invitationEntries,
  ...accountEntries,
  ...profileEntries,
  ...builtScreenEntries,
}
