import { type Entries, fontOf, type Variable, withAlpha } from '@app/kit'
import { ext } from '../names'

export const tabStyleResolver = (variable: Variable) =>
  ({
    [ext('TabBar')]: () => ({
      activeColor: variable('featuredColor'),
      inactiveColor: withAlpha(variable('title.color'), 0.7),
      indicator: { backgroundColor: variable('featuredColor') },
      label: fontOf('text', variable),
      container: { backgroundColor: variable('backgroundColor') },
    }),
  }) satisfies Entries
