import { type Style, withAlpha } from '@app/kit'
import { fontOf } from 'tarvik.vethora/app/fonts/textStyle'
import { ext } from '../names'

export function tabStyleResolver(variable: (path: string) => any): Style {
  const activeColor = variable('featuredColor')
  return {
    [ext('TabBar')]: {
      activeColor,
      inactiveColor: withAlpha(variable('title.color'), 0.5),
      indicator: { backgroundColor: activeColor },
      label: fontOf('text', variable),
      container: { backgroundColor: variable('backgroundColor') },
    },
  }
}
