import { addControl } from '@app/device/dev'

export type PickedDocument = { uri: string; name: string; type: string; size: number }

/** `types`: media types, or names such as "pdf", "images", "docx", "allFiles". null: cancelled; a failure rejects. */
export type PickDocument = (types: string[]) => Promise<PickedDocument | null>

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
