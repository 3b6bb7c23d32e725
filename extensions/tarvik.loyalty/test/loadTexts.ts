import { en as application } from 'brivola.application/app/translations/en'
import { I18n } from 'brivola.i18n/app/I18n'
import { en } from '../app/translations/en'

/** Loads the extension's English texts and the general ones, with "Points" as the name of points. */
export function loadTexts(): void {
  I18n.translations = { en: { brivola: { application }, tarvik: { loyalty: en } } }
  I18n.locale = 'en'
  const interpolate = I18n.interpolate
  I18n.interpolate = (i18n, text, values) =>
    interpolate(i18n, text, { pointNameSingular: 'Point', pointNamePlural: 'Points', ...values })
}
