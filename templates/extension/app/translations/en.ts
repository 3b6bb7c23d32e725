export const en = {
  noEntries: 'There is nothing here yet.',
  entriesFailed: 'This could not be loaded. Are you online?',
  tryAgain: 'Try again',
}
