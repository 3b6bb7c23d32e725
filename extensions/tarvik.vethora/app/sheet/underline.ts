import { type Style, variable } from '@app/kit'

/** The line under a text that can be pressed. */
export const underline = (): Style => ({ borderBottomWidth: 2, borderBottomColor: variable('text.color') })
