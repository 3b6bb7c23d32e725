import type { Style } from '../style/merge'
import { variable } from '../style/variables'
import { containerIncludes } from './direction'

export const screenEntries = (): Style => ({
  'brivola.ui.Screen': {
    ...containerIncludes,
    flex: 1,
    backgroundColor: variable('backgroundColor') ?? '#FFFFFF',
    '.full-screen': { padding: 0, marginTop: 0 },
  },
})
