import { Dimensions } from 'react-native'
import { scaled } from '../style/deviceSizes'
import type { Style } from '../style/merge'

/** The sizes that pictures take by style name. */
export function pictureSizes(): Style {
  const width = Dimensions.get('window').width
  return {
    '.small': { width: 67, height: 67 },
    '.medium': { width: 145, height: 92 },
    '.medium-square': { width: 145, height: 145 },
    '.medium-portrait': { width: 110, height: 145 },
    '.medium-wide': { width: '100%', height: 88 },
    '.large': { width, height: scaled(238) },
    '.large-wide': { width, height: scaled(238) },
    '.large-banner': { width, height: scaled(200) },
    '.large-portrait': { width, height: scaled(280) },
    '.large-square': { width, height: width },
    '.large-ultra-wide': { width, height: scaled(130) },
    '.featured': { width, height: scaled(345) },
    '.rounded-corners': { borderRadius: 4 },
    '.circular': { borderRadius: 1000 },
    '.placeholder': { backgroundColor: 'rgba(3, 3, 3, 0.08)' },
    '.preview': { flex: 1 },
  }
}
