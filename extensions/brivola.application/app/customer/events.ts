import { createExt } from '@app/framework'

const auth = createExt('tarvik.auth')

// What others follow of the customer's coming and going.

export const LOGIN = auth('LOGIN')
export const REGISTER = auth('REGISTER')
export const USER_INITIALIZED = auth('USER_INITIALIZED')
export const SESSION_REFUSED = auth('SESSION_REFUSED')

/** The server did not take the customer's token. */
export const sessionRefused = () => ({ type: SESSION_REFUSED })
