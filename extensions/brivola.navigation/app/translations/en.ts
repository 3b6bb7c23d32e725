export const en = {
  noContentScreenName: 'No content',
  noScreensMessage: "Sorry, this app doesn't have any screens to open.",
  androidExitMessage: 'Press the back button again to exit.',
  headerBackButtonLabel: 'Back',
  headerCloseButtonLabel: 'Close',
  headerMenuButtonLabel: 'Menu',
}
