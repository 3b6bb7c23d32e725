import type { AnyRecord } from '@app/resources'
import { de } from './de'
import { en } from './en'

/** The client's own texts: they win over those of the extensions. A language is evaluated when it is read. */
export const clientTranslations: Record<string, AnyRecord> = {
  get de() {
    return de
  },
  get en() {
    return en
  },
}
