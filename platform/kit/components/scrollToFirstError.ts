import type { View } from 'react-native'

const isBefore = (one: Element, other: Element) => one.compareDocumentPosition(other) & Node.DOCUMENT_POSITION_FOLLOWING

/** What customers can fill in. Of several radio buttons, only the first one. */
const FIELDS = 'input, textarea, button, [tabindex="0"]:not([role="link"], [role="radio"] + *)'

/** Returns the field above an error message. */
const fieldOf = (message: HTMLElement) =>
  [...document.querySelectorAll<HTMLElement>(FIELDS)].findLast(field => isBefore(field, message))

/**
 * Scrolls to the topmost error message in a form, leaves `above` px of space over it, and moves the focus to its field. Screen readers
 * read a field's error together with its name.
 */
export function scrollToFirstError(views: Set<View>, above: number, _scrollView: unknown): void {
  const messages = ([...views] as unknown as HTMLElement[]).sort((one, other) => (isBefore(one, other) ? -1 : 1))
  for (const message of messages) fieldOf(message)?.setAttribute('aria-describedby', message.id)
  const [first] = messages
  if (!first) return
  first.style.scrollMargin = `${above}px 0 0`
  // If an alert is about to open, the focus returns here when it closes.
  fieldOf(first)?.focus({ preventScroll: true })
  first.scrollIntoView({ block: 'nearest' })
}
