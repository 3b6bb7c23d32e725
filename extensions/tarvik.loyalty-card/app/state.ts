import { find, one, type PartReducer, readOne, registerResource as register, type State, storage } from '@app/resources'
import { API_ENDPOINT } from '@app/settings'
import { getVrelSettings } from '@app/settings/selectors'
import { combineReducers } from 'redux'
import { LOYALTY_CARD_SCHEMA } from 'tarvik.auth/app/state/schemas'
import { forceStateRehydration } from 'tarvik.vrelmont/app/state/reducerParts'
import type { CardSettings } from './card/cardDefinition'
import { ext, SETTINGS_GROUP } from './names'

const restored = <State>(key: string, reducer: PartReducer<State>) => forceStateRehydration([ext(), key], reducer)

/** The cards are stored on the device, because they must also work at a till without an internet connection. */
export const reducer = combineReducers({
  cards: restored('cards', storage(LOYALTY_CARD_SCHEMA)),
  card: restored('card', one(LOYALTY_CARD_SCHEMA, '', { isPersonal: true })),
})

/** The customer's card, signed by the server. */
interface LoyaltyCardRecord {
  jwt?: string
}

const noSettings: CardSettings = {}

export const selectLoyaltyCard = (state: State): LoyaltyCardRecord => readOne(state['tarvik.loyalty-card']?.card, state)
export const selectCardSettings = (state: State): CardSettings => getVrelSettings(state, SETTINGS_GROUP) ?? noSettings

export const registerResource = () =>
  register({
    schema: LOYALTY_CARD_SCHEMA,
    request: { endpoint: `${API_ENDPOINT}/customer-relationships/loyalty_card/{?query*}` },
  })

export const fetchLoyaltyCard = () => find(LOYALTY_CARD_SCHEMA, '', { query: { type: LOYALTY_CARD_SCHEMA } })
