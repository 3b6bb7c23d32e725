/** The staff's button over the navigation. */
export const dashboardFab = {
  menu: 'Menu',
  dashboard: 'Open Dashboard',
  push: 'Send Push Message',
  reward: 'Create Reward',
  digitalWallet: 'Digital wallet scan',
  enableDraftMode: 'Enable draft mode',
  closeDraftMode: 'Close draft mode',
  reload: 'Refresh Preview',
}
