import { type Entries, scopedVariables, withAlpha } from '@app/kit'
import { ext } from './names'

const scoped = scopedVariables(ext())

export const themeStyles = {
  [ext('ThemeListItem')]: () => ({
    container: {
      minHeight: 48,
      paddingLeft: 20,
      paddingRight: 20,
      borderBottomColor: withAlpha(scoped('primaryButtonText.color'), 0.1),
      borderBottomWidth: 1,
    },
    text: { fontSize: 15, lineHeight: 18, color: scoped('primaryButtonText.color') },
  }),
} satisfies Entries
