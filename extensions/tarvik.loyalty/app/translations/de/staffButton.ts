import type { staffButton as english } from '../en/staffButton'

export const staffButton: typeof english = {
  dashboardFab: {
    menu: 'Team-Menü',
    push: 'Push Nachricht senden',
    reward: 'Neue Prämie',
    dashboard: 'Dashboard',
    digitalWallet: 'Gutschein scannen',
    reload: 'Vorschau aktualisieren',
    closeDraftMode: 'Vorschau Modus beenden',
    enableDraftMode: 'Vorschau Modus starten',
  },
}
