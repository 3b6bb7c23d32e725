import { useState } from 'react'
import { getThemeInUse } from './state/actions'

/** The variables of the theme that the component was first drawn in. */
export const useThemeVariables = (): Record<string, any> => useState(() => getThemeInUse()?.settings.variables ?? {})[0]
