import { byLocale } from 'brivola.i18n/app/byLocale'
import { ext } from '../names'
import { de } from './de'
import { en } from './en'

export const brivola = {
  i18n: {
    translations: byLocale(ext(), { de, en }),
    furtherTranslations: async () => byLocale(ext(), (await import('./further')).further),
  },
}
