import type { Style } from '@app/kit'
import type { Shared } from './shared'

export const accountEntries = (_shared: Shared): Style => ({})
