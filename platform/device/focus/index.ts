/** Elements that have had the focus, latest first. */
let trail: HTMLElement[] = []

document.addEventListener('focusin', ({ target }) => {
  if (target !== document.body)
    trail = [target as HTMLElement, ...trail.filter(element => element.isConnected && element !== target)]
})

const canTakeFocus = (element: HTMLElement) =>
  element.isConnected && !element.matches(':disabled, [inert], [inert] *') && element.checkVisibility()

/**
 * Returns the focused element, or the last one that still exists and can take the focus. The browser loses the focus when a
 * button is disabled or removed.
 */
export const lastFocus = (within: HTMLElement = document.body): HTMLElement | undefined =>
  trail.find(element => within.contains(element) && canTakeFocus(element))

const nameOf = (element?: Element | null) => element?.ariaLabel || element?.textContent || ''

/**
 * Names a dialog after its heading, or else after the button that opened it. Also sets its role, which React Native sets only
 * after the dialog has faded in.
 */
export function nameDialog(dialog: Element, opener?: Element): void {
  dialog.role = 'dialog'
  dialog.ariaLabel ||= nameOf(dialog.querySelector('h1, h2')) || nameOf(opener)
}
