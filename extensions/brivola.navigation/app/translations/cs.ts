import type { en } from './en'

export const cs: typeof en = {
  noContentScreenName: 'Žádný obsah',
  noScreensMessage: 'Omlouváme se, tato aplikace nemá žádné obrazovky k otevření.',
  androidExitMessage: 'Pro ukončení stiskněte znovu tlačítko Zpět.',
  headerBackButtonLabel: 'Zpět',
  headerCloseButtonLabel: 'Zavřít',
  headerMenuButtonLabel: 'Nabídka',
}
