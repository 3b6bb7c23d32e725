import type { en } from './en'

export const sr: typeof en = {
  noContentScreenName: 'Nema sadržaja',
  noScreensMessage: 'Žao nam je, ova aplikacija nema ekrana za otvaranje.',
  androidExitMessage: 'Pritisnite ponovo dugme za nazad da biste izašli.',
  headerBackButtonLabel: 'Nazad',
  headerCloseButtonLabel: 'Zatvori',
  headerMenuButtonLabel: 'Meni',
}
