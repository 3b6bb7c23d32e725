import { createExt } from '@app/framework'

/** Adds this extension's id to a local name. */
export const ext = createExt('EXTENSION_ID')
