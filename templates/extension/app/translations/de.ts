import type { en } from './en'

export const de: typeof en = {
  noEntries: 'Du hast noch nichts hinzugefügt.',
  entriesMissing: 'Vielleicht fehlt hier etwas.',
  entryOutdated: 'Vielleicht ist das nicht mehr aktuell.',
  entryGone: 'Das gibt es nicht mehr.',
  addEntry: 'Hinzufügen',
  title: 'Titel',
  text: 'Text',
  save: 'Speichern',
  titleMissing: 'Bitte gib einen Titel ein.',
  entrySaved: 'Gespeichert',
  notSavedTitle: 'Nicht gespeichert',
  maybeSaved: 'Vielleicht ist es trotzdem angekommen. Auch bei einem neuen Versuch wird es nicht doppelt gespeichert.',
  tryAgain: 'Bitte versuche es noch einmal.',
  remove: 'Entfernen',
  removeQuestion: 'Wirklich entfernen?',
  cancel: 'Abbrechen',
  notRemovedTitle: 'Nicht entfernt',
  maybeRemoved: 'Vielleicht wurde es trotzdem entfernt.',
}
