import { getLocales } from 'expo-localization'

export const languageTag = (): string | null => getLocales()[0]?.languageTag ?? null
