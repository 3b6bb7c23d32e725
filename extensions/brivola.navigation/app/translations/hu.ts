import type { en } from './en'

export const hu: typeof en = {
  noContentScreenName: 'Nincs tartalom',
  noScreensMessage: 'Sajnáljuk, ebben az alkalmazásban nincs megnyitható képernyő.',
  androidExitMessage: 'A kilépéshez nyomja meg újra a vissza gombot.',
  headerBackButtonLabel: 'Vissza',
  headerCloseButtonLabel: 'Bezárás',
  headerMenuButtonLabel: 'Menü',
}
