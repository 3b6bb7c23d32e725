import { type Entries, variable, withAlpha } from '@app/kit'
import { ext } from './names'

export const themeStyles = {
  [ext('LanguageListItem')]: () => {
    const color = variable('text.color')
    return {
      container: {
        minHeight: 50,
        paddingLeft: 20,
        paddingRight: 20,
        borderBottomColor: withAlpha(color, 0.1),
        borderBottomWidth: 1,
      },
      text: { fontSize: 15, lineHeight: 18, color },
      localisedText: { fontSize: 12, lineHeight: 16, letterSpacing: 0.5, color: withAlpha(color, 0.7) },
    }
  },
} satisfies Entries
