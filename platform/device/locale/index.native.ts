import { getCalendars, getLocales } from 'expo-localization'
import { hasFullDayClock } from './hasFullDayClock'

/** The language and region the device is set to, such as "de-AT". */
export const getDeviceLocale = (): string | null => getLocales()[0]?.languageTag ?? null

export const uses24HourClock = (): boolean => getCalendars()[0]?.uses24hourClock ?? hasFullDayClock(getDeviceLocale())

/** Phones tell the language of each text by its words. */
export const tellLanguage = (_locale: string): void => {}
