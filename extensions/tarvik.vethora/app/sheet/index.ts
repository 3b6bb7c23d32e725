import type { Entries } from '@app/kit'
import { communityEntries } from './community'
import { customerCardEntries } from './customerCard'
import { channelEntries } from './groups/channels'
import { chatEntries } from './groups/chat'
import { groupScreenEntries } from './groups/groupScreens'
import { kitEntries } from './kit'
import { gateEntries } from './login/gates'
import { groupedRegistrationEntries } from './login/groupedRegistration'
import { registrationEntries } from './login/registration'
import { signInEntries } from './login/signIn'
import { accountEntries } from './loyalty/account'
import { congratulationEntries } from './loyalty/congratulations'
import { homeEntries } from './loyalty/home'
import { invitationEntries } from './loyalty/invitations'
import { pointEntries } from './loyalty/points'
import { redemptionEntries } from './loyalty/redemption'
import { rewardEntries } from './loyalty/rewards'
import { messageEntries } from './messages'
import { mixins } from './mixins'
import { pageEntries } from './pages'
import { paymentEntries } from './payments'
import { placeEntries } from './places'
import { receiptEntries } from './receipts'
import { shopEntries } from './shop'

/** The app's main style sheet: mixins, and entries for most components. Each entry may be in one file only. */
export const styleSheet = {
  ...mixins,
  ...kitEntries,
  ...signInEntries,
  ...registrationEntries,
  ...groupedRegistrationEntries,
  ...gateEntries,
  ...customerCardEntries,
  ...homeEntries,
  ...pointEntries,
  ...rewardEntries,
  ...redemptionEntries,
  ...congratulationEntries,
  ...invitationEntries,
  ...accountEntries,
  ...communityEntries,
  ...receiptEntries,
  ...placeEntries,
  ...messageEntries,
  ...pageEntries,
  ...groupScreenEntries,
  ...channelEntries,
  ...chatEntries,
  ...shopEntries,
  ...paymentEntries,
} satisfies Entries
