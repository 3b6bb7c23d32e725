import type { AnyRecord } from '@app/resources'
import { de } from './de'
import { en } from './en'

/** The client's own texts, which override those of the extensions. Getters, so that only the languages in use are evaluated. */
export const clientTranslations: Record<string, AnyRecord> = {
  get de() {
    return de
  },
  get en() {
    return en
  },
}
