import { createExt } from '@app/framework'
import { name } from '../package.json'

/** Prefixes a local name with this extension's id. */
export const ext = createExt(name)

export const LOYALTY_CARD_SCHEMA = ext('LOYALTY_CARD')
/** The group of the client's server settings that defines the card. */
export const SETTINGS_GROUP = 'loyalty-card'
