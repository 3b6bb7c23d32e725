import type { Entries } from '@app/kit'
import { ext } from './names'

const centred = { justifyContent: 'center', alignItems: 'center' }

export const themeStyles = {
  [ext('AboutScreen')]: () => ({ spinner: centred }),
} satisfies Entries
