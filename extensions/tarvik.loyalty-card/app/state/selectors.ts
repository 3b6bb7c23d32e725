import { readOne } from '@app/resources'
import { getVrelSettings } from 'tarvik.auth/app/state/selectors'
import type { CardSettings } from '../card/definition'
import { ext, SETTINGS_GROUP } from '../names'

/** What the server signed for this customer, with its load status. */
export interface LoyaltyCardRecord {
  jwt?: string
}

const noSettings: CardSettings = {}

export const selectLoyaltyCard = (state: any): LoyaltyCardRecord => readOne(state[ext()]?.card, state)
export const selectCardSettings = (state: any): CardSettings => getVrelSettings(state, SETTINGS_GROUP) ?? noSettings
