/** What the kit's own buttons are called for those who don't see their icons. The app gives the names in its language. */
export const buttonNames = { refresh: () => 'Refresh', play: () => 'Play', clearText: () => 'Clear the text' }

export const setButtonNames = (names: typeof buttonNames) => void Object.assign(buttonNames, names)
