import { getCalendars, getLocales } from 'expo-localization'
import { hasFullDayClock } from './hasFullDayClock'

/** Returns the device's language and region, such as "de-AT". */
export const getDeviceLocale = (): string | null => getLocales()[0]?.languageTag ?? null

export const uses24HourClock = (): boolean => getCalendars()[0]?.uses24hourClock ?? hasFullDayClock(getDeviceLocale())

/** Does nothing on phones, which recognise the language of a text themselves. */
export const setPageLanguage = (_locale: string): void => {}
