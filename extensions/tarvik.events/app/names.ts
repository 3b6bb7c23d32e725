import { createExt } from '@app/framework'
import { name } from '../package.json'

/** Prefixes a local name with this extension's id. */
export const ext = createExt(name)

export const EVENTS_SCHEME = ext('events')
export const EVENTS_TAG = 'latestEvents'
