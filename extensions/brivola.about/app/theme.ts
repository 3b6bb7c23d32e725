import type { Entries } from '@app/kit'
import { ext } from './names'

const centred = { justifyContent: 'center', alignItems: 'center' }

export const themeStyles = {
  [ext('AboutScreen')]: () => ({ spinnerContainer: centred, spinner: centred }),
} satisfies Entries
