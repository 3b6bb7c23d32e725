import type { en } from './en'

export const de: typeof en = {
  noEntries: 'Hier ist noch nichts.',
  entriesFailed: 'Das konnte nicht geladen werden. Bist du online?',
  tryAgain: 'Noch einmal versuchen',
}
