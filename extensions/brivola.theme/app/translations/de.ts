import type { en } from './en'

export const de: typeof en = {
  themeChangedAlertTitle: 'Design geändert',
  themeChangedAlertMessage: 'Die App startet jetzt neu, damit das neue Design überall gilt',
  themeChangedAlertConfirmationButton: 'Neu starten',
}
