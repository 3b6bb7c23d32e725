/** What the kit's own buttons and spinners are called for those who don't see them. The app gives the names in its language. */
export const buttonNames = {
  refresh: () => 'Refresh',
  play: () => 'Play',
  clearText: () => 'Clear the text',
  loading: () => 'Loading',
}

export const setButtonNames = (names: typeof buttonNames) => void Object.assign(buttonNames, names)
