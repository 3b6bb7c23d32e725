import type { View } from 'react-native'

/**
 * Scrolls to the topmost of the given views, and focuses it. `above` is the height of the area above it that should be visible
 * too. Without the focus, the browser would scroll away again when a dialog about the error closes, because the dialog then
 * returns the focus to the element that had it before.
 */
export function showFirstPlace(places: Set<View>, above: number, _scrollView: unknown): void {
  const isBefore = (one: Element, other: Element) => one.compareDocumentPosition(other) & Node.DOCUMENT_POSITION_FOLLOWING
  const [first] = ([...places] as unknown as HTMLElement[]).sort((one, other) => (isBefore(one, other) ? -1 : 1))
  if (!first) return
  first.style.scrollMargin = `${above}px 0 0`
  first.focus({ preventScroll: true })
  first.scrollIntoView({ block: 'nearest' })
}
