import type { en } from './en'

export const de: typeof en = {
  noEntries: 'Du hast noch nichts hinzugefügt.',
  addEntry: 'Hinzufügen',
  title: 'Titel',
  text: 'Text',
  save: 'Speichern',
  titleMissing: 'Bitte gib einen Titel ein.',
  entrySaved: 'Gespeichert',
  notSavedTitle: 'Nicht gespeichert',
  notSavedMessage: 'Bitte versuche es noch einmal.',
}
