import type { Style } from '@app/kit'
import { useState } from 'react'
import { getThemeInUse } from './state/actions'

/** Returns the variables that the theme had when the component was first rendered. */
export const useThemeVariables = (): Style => useState(() => getThemeInUse()?.settings.variables ?? {})[0]
