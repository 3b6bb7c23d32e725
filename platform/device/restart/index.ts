/** Loads the page again. State that must survive is stored before. */
export function restart(): void {
  window.location.reload()
}
