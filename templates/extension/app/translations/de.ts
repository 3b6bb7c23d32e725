import type { en } from './en'

export const de: typeof en = {
  noEntries: 'Hier ist noch nichts.',
}
