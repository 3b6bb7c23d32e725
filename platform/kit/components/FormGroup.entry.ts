import type { Style } from '../style/merge'

export const formGroupEntries = (): Style => ({ 'brivola.ui.FormGroup': {} })
