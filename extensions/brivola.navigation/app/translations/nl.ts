import type { en } from './en'

export const nl: typeof en = {
  noContentScreenName: 'Geen inhoud',
  noScreensMessage: 'Sorry, deze app heeft geen schermen om te openen.',
  androidExitMessage: 'Druk nogmaals op de terugknop om af te sluiten.',
  headerBackButtonLabel: 'Terug',
  headerCloseButtonLabel: 'Sluiten',
  headerMenuButtonLabel: 'Menu',
}
