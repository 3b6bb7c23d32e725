import type { View } from 'react-native'

/**
 * Scrolls to the topmost of some places. `above` is the space to keep visible above it. The place also gets the focus: a dialog
 * about the error returns the focus when it closes, and the browser then scrolls to the focused element.
 */
export function showFirstPlace(places: Set<View>, above: number, _scrollView: unknown): void {
  const isBefore = (one: Element, other: Element) => one.compareDocumentPosition(other) & Node.DOCUMENT_POSITION_FOLLOWING
  const [first] = ([...places] as unknown as HTMLElement[]).sort((one, other) => (isBefore(one, other) ? -1 : 1))
  if (!first) return
  first.style.scrollMargin = `${above}px 0 0`
  first.focus({ preventScroll: true })
  first.scrollIntoView({ block: 'nearest' })
}
