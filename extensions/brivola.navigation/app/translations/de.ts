import type { en } from './en'

export const de: typeof en = {
  noContentScreenName: 'Kein Inhalt',
  noScreensMessage: 'Entschuldigung, diese App hat keine Bildschirme zum Öffnen.',
  androidExitMessage: 'Drücke die Zurück-Taste erneut, um zu beenden.',
  headerBackButtonLabel: 'Zurück',
  headerCloseButtonLabel: 'Schließen',
  headerMenuButtonLabel: 'Menü',
}
