import type { View } from 'react-native'

/**
 * Scrolls to the topmost of a form's error messages, and focuses it. `above` is the height of the area above it that should be
 * visible too. Without the focus, closing an alert would focus the field that had the focus before, and the browser would scroll
 * back there.
 */
export function scrollToFirstError(messages: Set<View>, above: number, _scrollView: unknown): void {
  const isBefore = (one: Element, other: Element) => one.compareDocumentPosition(other) & Node.DOCUMENT_POSITION_FOLLOWING
  const [first] = ([...messages] as unknown as HTMLElement[]).sort((one, other) => (isBefore(one, other) ? -1 : 1))
  if (!first) return
  first.style.scrollMargin = `${above}px 0 0`
  first.focus({ preventScroll: true })
  first.scrollIntoView({ block: 'nearest' })
}
