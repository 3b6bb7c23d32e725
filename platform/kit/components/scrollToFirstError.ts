import type { View } from 'react-native'

/**
 * Scrolls to the topmost error message in a form, with `above` px of space over it, and focuses it. Otherwise, closing an alert
 * would return the focus to the last field, and scroll back to that field.
 */
export function scrollToFirstError(messages: Set<View>, above: number, _scrollView: unknown): void {
  const isBefore = (one: Element, other: Element) => one.compareDocumentPosition(other) & Node.DOCUMENT_POSITION_FOLLOWING
  const [first] = ([...messages] as unknown as HTMLElement[]).sort((one, other) => (isBefore(one, other) ? -1 : 1))
  if (!first) return
  first.style.scrollMargin = `${above}px 0 0`
  first.focus({ preventScroll: true })
  first.scrollIntoView({ block: 'nearest' })
}
