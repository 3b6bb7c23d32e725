/** On a desktop, the app runs in a frame. Gives the page around it the background colour of the app's theme. */
export function colourSurroundingPage(colour: string): void {
  try {
    // Defined in `app/page/index.html`.
    ;(window.parent as { colourPage?: (colour: string) => void }).colourPage?.(colour)
  } catch {
    // The app is embedded in another website, or the browser refuses to store the colour.
  }
}
