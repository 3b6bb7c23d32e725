/*
 * Yields an empty style object whatever shared values it gets.
 */
import type { Style } from '@app/kit'
import type { Shared } from './shared'

export const loginEntries = (_shared: Shared): Style => ({})
