import type { View } from 'react-native'

/** Scrolls to the topmost error message in a form, and leaves `above` px of space over it. */
export function scrollToFirstError(messages: Set<View>, above: number, _scrollView: unknown): void {
  const isBefore = (one: Element, other: Element) => one.compareDocumentPosition(other) & Node.DOCUMENT_POSITION_FOLLOWING
  const [first] = ([...messages] as unknown as HTMLElement[]).sort((one, other) => (isBefore(one, other) ? -1 : 1))
  if (!first) return
  first.style.scrollMargin = `${above}px 0 0`
  // Without this, closing an alert would scroll back to the last field.
  first.focus({ preventScroll: true })
  first.scrollIntoView({ block: 'nearest' })
}
