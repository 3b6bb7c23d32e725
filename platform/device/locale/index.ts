import { hasFullDayClock } from './hasFullDayClock'

/** Returns the browser's language and region, such as "de-AT". */
export const getDeviceLocale = (): string | null => navigator.languages?.[0] ?? navigator.language ?? null

export const uses24HourClock = (): boolean => hasFullDayClock(getDeviceLocale())

/** Sets the language of the web page. Screen readers choose their voice by it. */
export function setPageLanguage(locale: string): void {
  document.documentElement.lang = locale
}
