import type { Style } from '@app/kit'
import { useState } from 'react'
import { getThemeInUse } from './state/actions'

/** Returns the theme's variables from the component's first render. */
export const useThemeVariables = (): Style => useState(() => getThemeInUse()?.settings.variables ?? {})[0]
