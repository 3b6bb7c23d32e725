import { createExt } from '@app/framework'

/** Prefixes a local name with this extension's id. */
export const ext = createExt('tarvik.auth')
