import { createExt } from '@app/framework'
import type { UserProfile } from './types'

const auth = createExt('tarvik.auth')

// Actions about the customer's session that other extensions react to.

export const LOGIN = auth('LOGIN')
export interface LoginPayload {
  user?: UserProfile
  /** The id of the anonymous account that this device used before, if the server has merged it into the customer's account. */
  joined?: UserProfile['id']
}
export const REGISTER = auth('REGISTER')
export const USER_INITIALIZED = auth('USER_INITIALIZED')
export const SESSION_REFUSED = auth('SESSION_REFUSED')

/** Dispatched when the server refuses the customer's token. */
export const sessionRefused = () => ({ type: SESSION_REFUSED })
