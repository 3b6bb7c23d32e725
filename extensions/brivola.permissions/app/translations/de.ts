import type { en } from './en'

export const de: typeof en = {
  missingPermissionsTitle: 'Fehlende Berechtigungen',
  missingPermissionsMessage: 'Bitte erlaube den Zugriff in den Einstellungen deines Geräts',
  cancel: 'Abbrechen',
  openSettings: 'Zu den Einstellungen',
}
