import type { Style } from '@app/kit'
import type { Shared } from './shared'

export const closingEntries = (_shared: Shared): Style => ({})
