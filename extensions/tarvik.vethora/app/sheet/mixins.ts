import type { Style } from '@app/kit'
import type { Shared } from './shared'

export const mixins = (_shared: Shared): Style => ({})
