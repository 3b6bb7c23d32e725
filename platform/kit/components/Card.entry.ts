import type { Style } from '../style/merge'
import { variable } from '../style/variables'
import { containerIncludes } from './direction'

export const cardEntries = (): Style => ({
  'brivola.ui.Card': {
    ...containerIncludes,
    backgroundColor: variable('paperColor') ?? '#FFFFFF',
    borderRadius: 4,
    shadowColor: variable('shadowColor') ?? '#000000',
    shadowOffset: { width: 0, height: 1 },
    shadowOpacity: 0.15,
    shadowRadius: 3,
    elevation: 2,
  },
})
