import type { en } from './en'

export const sv: typeof en = {
  noContentScreenName: 'Inget innehåll',
  noScreensMessage: 'Den här appen har tyvärr inga skärmar att öppna.',
  androidExitMessage: 'Tryck på bakåtknappen igen för att avsluta.',
  headerBackButtonLabel: 'Tillbaka',
  headerCloseButtonLabel: 'Stäng',
  headerMenuButtonLabel: 'Meny',
}
