import type { ClipboardService, PasteControlProps } from './dev'

export type { ClipboardService, PasteControlProps } from './dev'

/**
 * Copies a text with an older browser command. Needed on pages without https, where `navigator.clipboard` doesn't exist, and in
 * browsers that refuse to use it.
 */
function copyFromField(text: string): void {
  const { activeElement } = document
  const field = document.createElement('textarea')
  field.value = text
  // An open dialog would immediately take the focus back from a field outside the dialog.
  const dialog = [...document.querySelectorAll('[aria-modal="true"]')].at(-1)
  ;(dialog ?? document.body).append(field)
  field.select()
  const isCopied = document.execCommand('copy')
  field.remove()
  ;(activeElement as HTMLElement | null)?.focus({ preventScroll: true })
  // Browsers refuse to copy if the customer's last press was too long ago.
  if (!isCopied) throw new Error()
}

export const clipboard: ClipboardService = {
  async set(text) {
    try {
      await navigator.clipboard.writeText(text)
    } catch {
      copyFromField(text)
    }
  },
  has: async () => (await clipboard.get()) !== '',
  async get() {
    try {
      return await navigator.clipboard.readText()
    } catch {
      return ''
    }
  },
}

/** Browsers have no paste button of their own, so this shows nothing. */
export const PasteControl = (_props: PasteControlProps) => null
