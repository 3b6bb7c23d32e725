import { createExt } from '@app/framework'

/** Prefixes a local name with this extension's id. */
export const ext = createExt('tarvik.auth')

/** The stack that holds every screen of every extension. */
export const NAV_APP_SCREENS_STACK = 'ALL_SCREENS_STACK'
