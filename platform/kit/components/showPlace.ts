import type { View } from 'react-native'

/**
 * Brings the first of some places into sight, with what is `above` it. It gets the focus too: a dialog that tells of it gives
 * the focus back when it closes, and the browser scrolls to what has it.
 */
export function showFirstPlace(places: Set<View>, above: number, _scrollView: unknown): void {
  const isBefore = (one: Element, other: Element) => one.compareDocumentPosition(other) & Node.DOCUMENT_POSITION_FOLLOWING
  const [first] = ([...places] as unknown as HTMLElement[]).sort((one, other) => (isBefore(one, other) ? -1 : 1))
  if (!first) return
  first.style.scrollMargin = `${above}px 0 0`
  first.focus({ preventScroll: true })
  first.scrollIntoView({ block: 'nearest' })
}
