import type { ClipboardService, PasteControlProps } from './dev'

export type { ClipboardService, PasteControlProps } from './dev'

/** The way of pages that browsers deny the clipboard: those neither on https nor on localhost. */
function copyFromField(text: string): void {
  const field = document.createElement('textarea')
  field.value = text
  document.body.append(field)
  field.select()
  const isCopied = document.execCommand('copy')
  field.remove()
  // Long after a press browsers deny this way, too.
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

/** Phones alone have a paste button of their own. */
export const PasteControl = (_props: PasteControlProps) => null
