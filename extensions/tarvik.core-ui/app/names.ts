import { createExt } from '@app/framework'

/** Prefixes a local name with this extension's id. */
export const ext = createExt('tarvik.core-ui')

/** Like `ext`, for styles and texts that were once part of `tarvik.vrelmont`. Clients still use the old names. */
export const vrelmont = createExt('tarvik.vrelmont')
