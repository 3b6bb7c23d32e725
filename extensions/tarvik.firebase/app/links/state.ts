import { combineReducers } from 'redux'
import { ext } from '../names'

export const DYNAMIC_LINK_RECEIVED = ext('DYNAMIC_LINK_RECEIVED')
export const DYNAMIC_LINK_RESET = ext('DYNAMIC_LINK_RESET')

export const setDynamicLinkReceived = (receivedLink: string) => ({ type: DYNAMIC_LINK_RECEIVED, payload: { receivedLink } })
/** Whoever follows the link that waits takes it away. */
export const resetDynamicLink = () => ({ type: DYNAMIC_LINK_RESET })

function receivedDynamicLink(state = '', { type, payload }: any): string {
  if (type === DYNAMIC_LINK_RECEIVED) return payload.receivedLink ?? ''
  return type === DYNAMIC_LINK_RESET ? '' : state
}

export const reducer = combineReducers({ receivedDynamicLink })

/** The link that waits to be followed; empty when there is none. */
export const getReceivedDynamicLink = (state: any): string => state[ext()].receivedDynamicLink
