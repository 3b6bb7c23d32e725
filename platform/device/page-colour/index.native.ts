/** Does nothing on phones, where the app fills the screen. */
export const colourSurroundingPage = (_colour: string): void => {}
