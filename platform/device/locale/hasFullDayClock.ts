/** Returns whether people who speak this language use the 24-hour clock. */
export function hasFullDayClock(locale: string | null): boolean {
  const { hourCycle } = new Intl.DateTimeFormat(locale ?? undefined, { hour: 'numeric' }).resolvedOptions()
  return hourCycle === 'h23' || hourCycle === 'h24'
}
