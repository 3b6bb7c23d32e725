import type { Style } from '../style/merge'
import { containerIncludes } from './direction'

/** Also called by the extension that styles these controls, with its own variables. */
export const buttonStyleResolver = (variable: (path: string) => any): Style => ({
  'brivola.ui.ButtonGroup': {
    ...containerIncludes,
    flexDirection: 'row',
    alignItems: 'center',
    '.gap-sm': { gap: variable('smallGutter') },
    '.gap-md': { gap: variable('mediumGutter') },
    '.gap-lg': { gap: variable('largeGutter') },
    '.shadow': {
      backgroundColor: variable('backgroundColor') ?? '#FFFFFF',
      shadowColor: '#000000',
      shadowOffset: { width: 0, height: 2 },
      shadowOpacity: 0.15,
      shadowRadius: 3,
      elevation: 3,
    },
  },
})
