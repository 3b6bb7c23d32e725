import type { en } from './en'

export const ro: typeof en = {
  noContentScreenName: 'Fără conținut',
  noScreensMessage: 'Ne pare rău, această aplicație nu are ecrane de deschis.',
  androidExitMessage: 'Apăsați din nou butonul Înapoi pentru a ieși.',
  headerBackButtonLabel: 'Înapoi',
  headerCloseButtonLabel: 'Închide',
  headerMenuButtonLabel: 'Meniu',
}
