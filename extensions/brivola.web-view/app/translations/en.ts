export const en = {
  noUrlErrorMessage: 'Please enter a valid URL and reload your app.',
  noUrlErrorTitle: 'No URL',
  accessibility: { back: 'Previous page', forward: 'Next page', reload: 'Reload page', share: 'Share page' },
}
