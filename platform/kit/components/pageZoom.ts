/** Returns whether the customer has enlarged the whole page with two fingers. Always false on phones. */
export function isPageZoomed() {
  const visible = globalThis.visualViewport
  // Doesn't use `scale`, which may also be above 1 if customers let Safari show all pages larger.
  return Boolean(visible && visible.width * 1.01 < document.documentElement.clientWidth)
}
