import { one, storage } from '@app/resources'
import { combineReducers, type Reducer } from 'redux'
import { forceStateRehydration } from 'tarvik.vrelmont/app/state/reducerParts'
import { ext, LOYALTY_CARD_SCHEMA } from '../names'

const restored = <State>(key: string, reducer: Reducer<State, any>) => forceStateRehydration([ext(), key], reducer)

/** Kept over restarts: the card must show at a till without a network. */
export const reducer = combineReducers({
  cards: restored('cards', storage(LOYALTY_CARD_SCHEMA)),
  card: restored('card', one(LOYALTY_CARD_SCHEMA)),
})
