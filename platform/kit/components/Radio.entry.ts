import { include } from '../style/includes'
import type { Style } from '../style/merge'

/** Also called by the extension that styles these controls, with its own variables. */
export const radioStyleResolver = (variable: (path: string) => any): Style => {
  const color = variable('featuredColor') ?? '#222222'
  return {
    'brivola.ui.Radio': {
      [include]: ['commonVariants', 'guttersMargin'],
      flexDirection: 'row',
      alignItems: 'center',
      minHeight: 40,
      innerColor: color,
      outerColor: color,
      innerSize: 10,
      outerSize: 20,
      label: { flexShrink: 1, marginLeft: 8 },
    },
    'brivola.ui.RadioGroup': {
      [include]: ['commonVariants', 'guttersMargin'],
      '.row': { flexDirection: 'row', flexWrap: 'wrap', columnGap: variable('mediumGutter') },
    },
  }
}
