import { createExt } from '@app/framework'

/** Prefixes a local name with this extension's id. */
export const ext = createExt('tarvik.loyalty-card')

/** The group of server settings that defines the card. */
export const SETTINGS_GROUP = 'loyalty-card'
