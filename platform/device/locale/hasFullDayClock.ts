/** Tells whether the language uses the 24-hour clock. */
export function hasFullDayClock(locale: string | null): boolean {
  const { hourCycle } = new Intl.DateTimeFormat(locale ?? undefined, { hour: 'numeric' }).resolvedOptions()
  return hourCycle === 'h23' || hourCycle === 'h24'
}
