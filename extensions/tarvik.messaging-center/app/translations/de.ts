import type { en } from './en'

export const de: typeof en = {
  manualPushAlertTitle: 'App Benachrichtigungen',
  manualPushAlertMessage: 'Um App Benachrichtigungen zu erhalten, müssen diese in den Einstellungen aktiviert werden',
  manualPushAlertCancleText: 'Später',
  manualPushAlertSettingsText: 'Benachrichtigungen aktivieren',
}
