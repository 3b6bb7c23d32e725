import type { Style } from '../style/merge'
import { variable } from '../style/variables'
import { containerIncludes } from './direction'

export const emptyStateViewEntries = (): Style => ({
  'brivola.ui.EmptyStateView': {
    ...containerIncludes,
    flexGrow: 1,
    minHeight: 260,
    alignItems: 'center',
    justifyContent: 'center',
    padding: variable('largeGutter'),
    'brivola.ui.View': {
      'brivola.ui.Title': { marginTop: variable('mediumGutter'), textAlign: 'center' },
      'brivola.ui.Subtitle': { marginTop: variable('mediumGutter'), maxWidth: '100%', textAlign: 'center' },
      'brivola.ui.View': {
        '.icon-placeholder': {
          alignItems: 'center',
          justifyContent: 'center',
          width: 62,
          height: 62,
          borderRadius: 31,
          backgroundColor: 'rgba(3, 3, 3, 0.1)',
        },
        '.anchor-bottom': { position: 'absolute', bottom: variable('mediumGutter'), alignSelf: 'center' },
      },
    },
  },
})
