import type { en } from './en'

export const sl: typeof en = {
  noContentScreenName: 'Ni vsebine',
  noScreensMessage: 'Žal ta aplikacija nima zaslonov za odpiranje.',
  androidExitMessage: 'Za izhod znova pritisnite gumb za nazaj.',
  headerBackButtonLabel: 'Nazaj',
  headerCloseButtonLabel: 'Zapri',
  headerMenuButtonLabel: 'Meni',
}
