import { createExt } from '@app/framework'

/** Prefixes a local name with this extension's id. */
export const ext = createExt('tarvik.events')

export const EVENTS_SCHEME = ext('events')
export const EVENTS_TAG = 'latestEvents'
