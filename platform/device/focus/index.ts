/** The elements that have had the keyboard focus or were pressed, the latest one first. */
let focused: HTMLElement[] = []

function noteFocus(target: EventTarget | null) {
  if (target && target !== document.body)
    focused = [target as HTMLElement, ...focused.filter(element => element.isConnected && element !== target)]
}

// This file may be loaded as late as when the first dialog opens.
noteFocus(document.activeElement)
document.addEventListener('focusin', ({ target }) => noteFocus(target))
const BUTTONS = 'button, a, [role="link"], [role="tab"], [role^="menuitem"]'
// Safari doesn't give the focus to buttons that customers press.
document.addEventListener('click', ({ target }) => noteFocus((target as Element).closest(BUTTONS)), true)

const canTakeFocus = (element: HTMLElement) =>
  element.isConnected &&
  !element.matches(':disabled, [inert], [inert] *') &&
  element.checkVisibility({ checkVisibilityCSS: true })

/**
 * Returns the element with the keyboard focus. If that element was removed or disabled, returns the one that had the focus before
 * it.
 */
export const lastFocus = (within: HTMLElement = document.body): HTMLElement | undefined =>
  focused.find(element => within.contains(element) && canTakeFocus(element))

/** Returns the button that the customer has used last. It may be disabled by now. */
export const lastButton = (): HTMLElement | undefined => focused.find(element => element.matches(BUTTONS))

const nameOf = (element?: Element | null) => element?.getAttribute('aria-label') || element?.textContent || ''

/**
 * Gives a dialog a name for screen readers: its heading, or the text of the button that opened it. Also sets the dialog's role,
 * which react-native-web only sets after the dialog has faded in.
 */
export function nameDialog(dialog: Element, opener?: Element): void {
  // Firefox before 119 doesn't have the properties `role` and `ariaLabel`.
  dialog.setAttribute('role', 'dialog')
  if (!dialog.getAttribute('aria-label'))
    dialog.setAttribute('aria-label', nameOf(dialog.querySelector('h1, h2')) || nameOf(opener))
}
