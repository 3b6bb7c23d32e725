import { entry, readPath } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { I18n } from 'brivola.i18n/app/I18n'
import { getAppLocaleSync } from 'brivola.i18n/app/locale/resolveLocale'
import { getStore } from 'brivola.redux/app/store'

function lookUp(locale: string | undefined, path: string): unknown {
  const found = readPath(locale && entry(I18n.translations, locale), path)
  return found && Object.keys(found).length ? found : undefined
}

/** Returns the texts at a path, in the app's language or the best alternative, with the client's word for points. */
export function getTranslations(path: string): { errorMessage: string } | { data: object } {
  const locale = getAppLocaleSync() ?? undefined
  const locales = [locale, ...(locale?.includes('-') ? [locale.split('-')[0], I18n.defaultLocale] : [])]
  const translations = locales.map(name => lookUp(name, path)).find(found => found !== undefined)
  if (translations === undefined) return { errorMessage: `Translations for the path, '${path}' are not found` }
  const { point_name_singular, point_name_plural } = getVrelSettings(getStore().getState(), 'loyalty') ?? {}
  const placeholders = {
    pointNameSingular: point_name_singular || I18n.t('tarvik.loyalty.defaultPointNameSingular'),
    pointNamePlural: point_name_plural || I18n.t('tarvik.loyalty.defaultPointNamePlural'),
  }
  return { data: { translations, placeholders } }
}
