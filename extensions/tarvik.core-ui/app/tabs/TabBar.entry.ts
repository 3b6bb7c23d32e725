import { type Style, withAlpha } from '@app/kit'
import { ext } from '../names'

export function tabStyleResolver(variable: (path: string) => any): Style {
  const activeColor = variable('featuredColor')
  return {
    [ext('TabBar')]: {
      activeColor,
      inactiveColor: withAlpha(variable('title.color'), 0.5),
      indicator: { backgroundColor: activeColor },
      container: { backgroundColor: variable('backgroundColor') },
    },
  }
}
