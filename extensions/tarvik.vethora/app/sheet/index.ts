import type { Entries } from '@app/kit'
import { challengeEntries } from './challenges'
import { communityEntries } from './community'
import { contentEntries } from './content'
import { customerCardEntries } from './customerCard'
import { groupEntries } from './groups'
import { kitEntries } from './kit'
import { loginEntries } from './login'
import { loyaltyEntries } from './loyalty'
import { messageEntries } from './messages'
import { mixins } from './mixins'
import { pageEntries } from './pages'
import { paymentEntries } from './payments'
import { placeEntries } from './places'
import { ratingEntries } from './ratings'
import { receiptEntries } from './receipts'
import { shopEntries } from './shop'

/** One piece for each area of the app; no two may name the same entry. */
export const pieces: Entries[] = [
  mixins,
  kitEntries,
  loginEntries,
  customerCardEntries,
  communityEntries,
  loyaltyEntries,
  receiptEntries,
  placeEntries,
  messageEntries,
  ratingEntries,
  contentEntries,
  challengeEntries,
  pageEntries,
  groupEntries,
  shopEntries,
  paymentEntries,
]

/** The app's main style sheet: named mixins and one entry for each component. */
export const styleSheet: Entries = Object.assign({}, ...pieces)
