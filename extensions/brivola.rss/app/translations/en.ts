export const en = {
  noUrlMessage: 'Please specify RSS feed URL and reload the app.',
  itemNotFoundTitle: 'Oops',
  itemNotFoundMessage: 'That item is no longer available.',
  errorMessage: 'Something went wrong.',
  messageReceivedAlertView: 'View',
  messageReceivedAlertDismiss: 'Dismiss',
}
