import type { ClipboardService, PasteControlProps } from './dev'

export type { ClipboardService, PasteControlProps } from './dev'

/** Copies a text with the old browser command. Browsers provide `navigator.clipboard` only on https and localhost. */
function copyFromField(text: string): void {
  const field = document.createElement('textarea')
  field.value = text
  document.body.append(field)
  field.select()
  const isCopied = document.execCommand('copy')
  field.remove()
  // Browsers also refuse this command if the last press was too long ago.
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

/** Browsers have no paste button. */
export const PasteControl = (_props: PasteControlProps) => null
