export type DatePickerProps = {
  open: boolean
  date: Date
  minimumDate?: Date
  maximumDate?: Date
  mode?: 'date' | 'time' | 'datetime'
  /** On Android, shows the list of years first. Otherwise, few customers find it, and a birthday is hundreds of months away. */
  startsWithYear?: boolean
  locale: string
  /** Name of the date input, for screen readers. */
  label?: string
  confirmText: string
  cancelText: string
  /** Without this text, phones have no button that removes the date. */
  clearText?: string
  onConfirm(date: Date): void
  /** Removes the date. In browsers, customers empty the input. On phones, they press the button `clearText`. */
  onClear?(): void
  onCancel(): void
}
