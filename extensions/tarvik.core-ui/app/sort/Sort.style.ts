import type { Entries, Variable } from '@app/kit'
import { getFontStyles } from '@app/kit'
import { ext } from '../names'

export const sortStyleResolver = (variable: Variable) =>
  ({
    [ext('Sort')]: () => ({
      // `background` has no effect. It's only kept for clients' themes that read it.
      container: { background: variable('backgroundColor'), flex: 1, padding: variable('mediumGutter') },
      contentSection: {},
      contentSectionTitle: getFontStyles(variable('text.fontFamily'), '700'),
      listItem: { flexDirection: 'row', paddingVertical: variable('mediumGutter') },
      listItemIcon: { marginRight: variable('smallGutter'), height: 18, color: variable('featuredColor') },
      activeListItem: { color: variable('featuredColor') },
    }),
  }) satisfies Entries
