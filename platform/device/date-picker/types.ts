export type DatePickerProps = {
  open: boolean
  date: Date
  minimumDate?: Date
  maximumDate?: Date
  mode?: 'date' | 'time' | 'datetime'
  locale: string
  /** Name of the date input, for screen readers. */
  label?: string
  confirmText: string
  cancelText: string
  onConfirm(date: Date): void
  onCancel(): void
}
