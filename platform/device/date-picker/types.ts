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
  onConfirm(date: Date): void
  onCancel(): void
}
