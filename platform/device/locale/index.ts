import { getCalendars, getLocales } from 'expo-localization'

/** The language and region the device is set to, such as "de-AT". */
export function getDeviceLocale(): string | null {
  return getLocales()[0]?.languageTag ?? null
}

export function uses24HourClock(): boolean {
  const setting = getCalendars()[0]?.uses24hourClock
  if (typeof setting === 'boolean') return setting
  const { hourCycle } = new Intl.DateTimeFormat(getDeviceLocale() ?? undefined, { hour: 'numeric' }).resolvedOptions()
  return hourCycle === 'h23' || hourCycle === 'h24'
}
