import { Platform } from 'react-native'
import { include } from '../style/includes'
import type { Style } from '../style/merge'
import { variable } from '../style/variables'

export const switchEntries = (): Style => ({
  'brivola.ui.Switch': {
    [include]: ['guttersMargin'],
    onTintColor: variable('featuredColor') ?? '#222222',
    tintColor: variable('lineColor') ?? 'rgba(0, 0, 0, 0.2)',
    // iOS and the browser draw a white thumb by themselves.
    thumbColor: Platform.OS === 'android' ? variable('text.color') : undefined,
  },
})
