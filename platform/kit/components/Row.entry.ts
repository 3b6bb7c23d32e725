import type { Style } from '../style/merge'
import { variable } from '../style/variables'
import { containerIncludes } from './direction'

export const rowEntries = (): Style => ({
  'brivola.ui.Row': {
    ...containerIncludes,
    flexDirection: 'row',
    alignItems: 'center',
    padding: variable('mediumGutter'),
    'brivola.ui.Image': { marginRight: variable('mediumGutter') },
    'brivola.ui.ImageBackground': { marginRight: variable('mediumGutter') },
    '.small': { padding: variable('mediumGutter') / 2 },
  },
})
