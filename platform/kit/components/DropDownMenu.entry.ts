import type { Style } from '../style/merge'

export const dropDownMenuEntries = (): Style => ({ 'brivola.ui.DropDownMenu': {}, 'brivola.ui.DropDownModal': {} })
