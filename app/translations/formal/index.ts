import { auth } from './auth'
import { loyalty } from './loyalty'
import { shared } from './shared'

/** German texts that address the customer with "Sie", for those that say "du"; loaded only in builds that want them. */
export const formalTranslations: Record<string, any> = { de: { 'tarvik.auth': auth, 'tarvik.loyalty': loyalty, ...shared } }
