import type { Style } from '../style/merge'

/** Also called by the extension that styles these controls, with its own variables. */
export const radioStyleResolver = (_variable: (path: string) => any): Style => ({
  'brivola.ui.Radio': {},
  'brivola.ui.RadioGroup': {},
})
