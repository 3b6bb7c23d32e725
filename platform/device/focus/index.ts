/** What has had the keyboard, the latest first. */
let trail: HTMLElement[] = []

document.addEventListener('focusin', ({ target }) => {
  if (target !== document.body)
    trail = [target as HTMLElement, ...trail.filter(element => element.isConnected && element !== target)]
})

const canTakeFocus = (element: HTMLElement) =>
  element.isConnected && !element.matches(':disabled, [inert], [inert] *') && element.checkVisibility()

/**
 * Where the keyboard is, or was last among what is still there. The browser forgets it when a button is switched off while it
 * waits, or goes.
 */
export const lastFocus = (within: HTMLElement = document.body): HTMLElement | undefined =>
  trail.find(element => within.contains(element) && canTakeFocus(element))

const nameOf = (element?: Element | null) => element?.ariaLabel || element?.textContent || ''

/** By its heading, else after what opened it. React Native calls it a dialog only when it has faded in. */
export function nameDialog(dialog: Element, opener?: Element): void {
  dialog.role = 'dialog'
  dialog.ariaLabel ||= nameOf(dialog.querySelector('h1, h2')) || nameOf(opener)
}
