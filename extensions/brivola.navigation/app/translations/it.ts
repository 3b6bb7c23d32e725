import type { en } from './en'

export const it: typeof en = {
  noContentScreenName: 'Nessun contenuto',
  noScreensMessage: 'Spiacenti, questa app non ha schermate da aprire.',
  androidExitMessage: 'Premi di nuovo il tasto Indietro per uscire.',
  headerBackButtonLabel: 'Indietro',
  headerCloseButtonLabel: 'Chiudi',
  headerMenuButtonLabel: 'Menu',
}
