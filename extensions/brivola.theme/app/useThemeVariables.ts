import type { Style } from '@app/kit'
import { useState } from 'react'
import { getThemeInUse } from './state/actions'

/** The variables of the theme that the component was first drawn in. */
export const useThemeVariables = (): Style => useState(() => getThemeInUse()?.settings.variables ?? {})[0]
