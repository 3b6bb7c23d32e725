import type { Shortcut } from 'brivola.application/app/configuration/types'
import { getConfiguration } from 'brivola.application/app/state/selectors'

/** The root of the client's navigation. */
export const getFirstShortcut = (state: any): Shortcut | undefined => getConfiguration(state).navigation?.[0]
