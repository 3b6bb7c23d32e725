/** The kit's own texts, mostly for screen readers. The app replaces them with translated ones. */
export const buttonNames = {
  refresh: () => 'Refresh',
  play: () => 'Play',
  clearText: () => 'Clear the text',
  loading: () => 'Loading',
  share: () => 'Share',
  close: () => 'Close',
  closeKeyboard: () => 'Done',
  viewOn: (host: string) => `View on ${host}`,
  videoFailed: () => 'This video can’t be played at the moment.',
}

export const setButtonNames = (names: typeof buttonNames) => void Object.assign(buttonNames, names)
