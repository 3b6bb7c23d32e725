import type { Style } from '@app/kit'
import type { Shared } from './shared'

export const loyaltyEntries = (_shared: Shared): Style => ({})
