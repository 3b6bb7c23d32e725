import { createExt } from '@app/framework'
import { name } from '../package.json'

/** Prefixes a local name with this extension's id. */
export const ext = createExt(name)

/** The stack that holds every screen of every extension. */
export const NAV_APP_SCREENS_STACK = 'ALL_SCREENS_STACK'
