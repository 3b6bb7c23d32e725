import { createExt } from '@app/framework'

/** Prefixes a local name with this extension's id. */
export const ext = createExt('tarvik.core-ui')

/** Clients' themes know buttons and pictures under the name of the extension that had them first. */
export const vrelmont = createExt('tarvik.vrelmont')
