import { hasFullDayClock } from './hasFullDayClock'

/** The language and region the browser is set to, such as "de-AT". */
export const getDeviceLocale = (): string | null => navigator.languages?.[0] ?? navigator.language ?? null

export const uses24HourClock = (): boolean => hasFullDayClock(getDeviceLocale())

/** Screen readers choose their voice by the page's language. */
export function tellLanguage(locale: string): void {
  document.documentElement.lang = locale
}
