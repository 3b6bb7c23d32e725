import type { Style } from '@app/kit'
import type { Shared } from '../shared'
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
export const loyaltyEntries = (shared: Shared): Style => ({
  ...homeEntries(shared),
  ...pointEntries(),
  ...activityEntries(),
  ...rewardEntries(shared),
  ...redemptionEntries(),
  ...voucherEntries(),
  ...congratulationEntries(),
  ...invitationEntries(),
  ...accountEntries(),
  ...profileEntries(),
  ...builtScreenEntries(),
})
