/**
 * Gives the page around the app the background colour of the app's theme. On a desktop, that's the page around the app's frame. On
 * an iPhone held sideways, it's the space beside the notch.
 */
export function colourSurroundingPage(colour: string): void {
  document.body.style.backgroundColor = colour
  try {
    // Defined in `app/page/index.html`.
    ;(window.parent as { colourPage?: (colour: string) => void }).colourPage?.(colour)
  } catch {
    // The app is embedded in another website, or the browser refuses to store the colour.
  }
}
