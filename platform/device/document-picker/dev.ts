import { addControl } from '@app/device/dev'

export type PickedDocument = { uri: string; name: string; type: string; size: number }

/**
 * Lets the customer choose a file. `types` are media types, or names such as "pdf", "images", "docx" and "allFiles". Resolves
 * with null if the customer cancels. On Android, a file whose size isn't allowed isn't copied, so the app can't read it.
 */
export type PickDocument = (types: string[], isAllowed?: (size: number) => boolean) => Promise<PickedDocument | null>

/** For tests. `answer` is the next result: a file, a promise of a file, null if the customer cancels, or an error. */
type DocumentPickerControl = { answer: PickedDocument | null | Error | Promise<PickedDocument> }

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
