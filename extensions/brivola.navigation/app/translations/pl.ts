import type { en } from './en'

export const pl: typeof en = {
  noContentScreenName: 'Brak treści',
  noScreensMessage: 'Przepraszamy, ta aplikacja nie ma ekranów do otwarcia.',
  androidExitMessage: 'Naciśnij ponownie przycisk Wstecz, aby wyjść.',
  headerBackButtonLabel: 'Wstecz',
  headerCloseButtonLabel: 'Zamknij',
  headerMenuButtonLabel: 'Menu',
}
