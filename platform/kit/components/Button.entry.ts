import type { Style } from '../style/merge'

export const buttonEntries = (): Style => ({ 'brivola.ui.Button': {} })
