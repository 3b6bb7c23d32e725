import type { Style } from '../style/merge'

export const touchableOpacityEntries = (): Style => ({ 'brivola.ui.TouchableOpacity': {} })
