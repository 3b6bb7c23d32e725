/** Whether the language counts the hours of a day to 24. */
export function hasFullDayClock(locale: string | null): boolean {
  const { hourCycle } = new Intl.DateTimeFormat(locale ?? undefined, { hour: 'numeric' }).resolvedOptions()
  return hourCycle === 'h23' || hourCycle === 'h24'
}
