import { type Entries, include, variable } from '@app/kit'
import { vrelmont } from './names'

export const spinnerEntries = {
  [vrelmont('FullScreenSpinner')]: () => ({
    modalInnerContainer: { [include]: ['modalInnerContainer'], width: 205, height: 205 },
    modalContainer: { [include]: ['modalContainer'] },
    spinnerColor: variable('modalHighlightColor'),
  }),
} satisfies Entries
