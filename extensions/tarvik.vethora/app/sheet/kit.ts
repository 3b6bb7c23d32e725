import type { Style } from '@app/kit'
import type { Shared } from './shared'

export const kitEntries = (_shared: Shared): Style => ({})
