import { de } from './de'
import { en } from './en'

/** The client's own texts: they win over those of the extensions. */
export const clientTranslations: Record<string, any> = { de, en }
