/** What the kit says by itself, mostly to those who don't see its buttons and spinners. The app gives the words in its language. */
export const buttonNames = {
  refresh: () => 'Refresh',
  play: () => 'Play',
  clearText: () => 'Clear the text',
  loading: () => 'Loading',
  share: () => 'Share',
  videoFailed: () => 'This video can’t be played at the moment.',
}

export const setButtonNames = (names: typeof buttonNames) => void Object.assign(buttonNames, names)
