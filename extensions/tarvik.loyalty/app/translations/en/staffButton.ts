/** The staff’s button over the navigation. */
export const staffButton = {
  dashboardFab: {
    menu: 'Staff menu',
    push: 'Send Push Message',
    reward: 'Create Reward',
    dashboard: 'Open Dashboard',
    digitalWallet: 'Digital wallet scan',
    reload: 'Refresh Preview',
    closeDraftMode: 'Close draft mode',
    enableDraftMode: 'Enable draft mode',
  },
}
