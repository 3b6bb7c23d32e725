import type { en } from './en'

export const hr: typeof en = {
  noContentScreenName: 'Nema sadržaja',
  noScreensMessage: 'Žao nam je, ova aplikacija nema zaslona za otvaranje.',
  androidExitMessage: 'Ponovno pritisnite tipku za povratak za izlaz.',
  headerBackButtonLabel: 'Natrag',
  headerCloseButtonLabel: 'Zatvori',
  headerMenuButtonLabel: 'Izbornik',
}
