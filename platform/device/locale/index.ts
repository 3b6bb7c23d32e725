import { getCalendars } from 'expo-localization'
import { languageTag } from './languageTag'

/** The language and region the device is set to, such as "de-AT". */
export const getDeviceLocale = (): string | null => languageTag()

export function uses24HourClock(): boolean {
  const setting = getCalendars()[0]?.uses24hourClock
  if (typeof setting === 'boolean') return setting
  const { hourCycle } = new Intl.DateTimeFormat(getDeviceLocale() ?? undefined, { hour: 'numeric' }).resolvedOptions()
  return hourCycle === 'h23' || hourCycle === 'h24'
}
