import { addControl } from '@app/device/dev'
import type { PickDocument, PickedDocument } from './types'

export type { PickDocument, PickedDocument } from './types'

/** `answer`: the chosen file, null for a cancelled choice, an error for a failure. */
type DocumentPickerControl = { answer: PickedDocument | null | Error }

declare module '@app/device/dev' {
  interface Dev {
    documentPicker: DocumentPickerControl
  }
}

const control = addControl('documentPicker', () => ({ answer: null }))

export const pickDocument: PickDocument = async () => {
  if (control.answer instanceof Error) throw control.answer
  return control.answer
}
