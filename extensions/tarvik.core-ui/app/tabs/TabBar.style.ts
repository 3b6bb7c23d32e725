import { type Entries, fontOf, withAlpha } from '@app/kit'
import { ext } from '../names'

export const tabStyleResolver = (variable: (path: string) => any) =>
  ({
    [ext('TabBar')]: () => ({
      activeColor: variable('featuredColor'),
      inactiveColor: withAlpha(variable('title.color'), 0.5),
      indicator: { backgroundColor: variable('featuredColor') },
      label: fontOf('text', variable),
      container: { backgroundColor: variable('backgroundColor') },
    }),
  }) satisfies Entries
