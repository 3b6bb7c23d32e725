import { createExt } from '@app/framework'

/** Prefixes a local name with this extension's id. */
export const ext = createExt('tarvik.core-ui')

/** For styles of buttons and pictures. They were once part of `tarvik.vrelmont`, and clients' themes still use those names. */
export const vrelmont = createExt('tarvik.vrelmont')
