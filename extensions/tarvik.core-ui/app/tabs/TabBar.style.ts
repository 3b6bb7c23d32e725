import { type Entries, withAlpha } from '@app/kit'
import { fontOf } from 'tarvik.vethora/app/fonts/textStyle'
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
