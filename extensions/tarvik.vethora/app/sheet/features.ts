import type { Style } from '@app/kit'
import type { Shared } from './shared'

export const featureEntries = (_shared: Shared): Style => ({})
