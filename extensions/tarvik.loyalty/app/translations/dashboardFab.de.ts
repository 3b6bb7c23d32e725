import type { dashboardFab as en } from './dashboardFab.en'

export const dashboardFab: typeof en = {
  menu: 'Menü',
  dashboard: 'Dashboard',
  push: 'Push Nachricht senden',
  reward: 'Neue Prämie',
  digitalWallet: 'Gutschein scannen',
  enableDraftMode: 'Vorschau Modus starten',
  closeDraftMode: 'Vorschau Modus beenden',
  reload: 'Vorschau aktualisieren',
}
