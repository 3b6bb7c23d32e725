import type { staffButton as english } from './en/staffButton'

export const dashboardFab: (typeof english)['dashboardFab'] = {
  menu: 'Menü',
  dashboard: 'Dashboard',
  push: 'Push Nachricht senden',
  reward: 'Neue Prämie',
  digitalWallet: 'Gutschein scannen',
  enableDraftMode: 'Vorschau Modus starten',
  closeDraftMode: 'Vorschau Modus beenden',
  reload: 'Vorschau aktualisieren',
}
