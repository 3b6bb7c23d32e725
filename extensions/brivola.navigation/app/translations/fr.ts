import type { en } from './en'

export const fr: typeof en = {
  noContentScreenName: 'Aucun contenu',
  noScreensMessage: "Désolé, cette application n'a aucun écran à ouvrir.",
  androidExitMessage: 'Appuyez à nouveau sur le bouton retour pour quitter.',
  headerBackButtonLabel: 'Retour',
  headerCloseButtonLabel: 'Fermer',
  headerMenuButtonLabel: 'Menu',
}
