import { getBuildConfig, languageConfig } from '@app/client'
import { clientTranslations } from '@app/client/translations'
import { type App, after, priorities, setPriority } from '@app/framework'
import { configUpdateService } from 'brivola.application/app/configuration/ConfigurationUpdateService'
import { I18n } from '../I18n'
import { isFurtherLanguage, loadFurtherLanguages } from '../languages/furtherLanguages'
import { getResolvedLocaleForApp } from '../locale/resolveLocale'
import { selectors, setLocale } from '../state'
import { getTranslationsFromExtensions, mergeTranslations, type TranslationTable } from './mergeTranslations'
import { addPointNames } from './pointNames'

/** A layer that can't be had is left out: the texts of the others are worth more than none. */
async function optional(name: string, load: () => Promise<TranslationTable | undefined>) {
  try {
    return await load()
  } catch {
    console.warn(`The ${name} texts could not be loaded.`)
    return undefined
  }
}

const loadFormalTexts = async () => (await import('@app/client/translations/formal')).formalTranslations

const loadUpdatedTexts = async () =>
  (await configUpdateService.getConfigurationUpdate()).resources.translations as TranslationTable | undefined

export async function appWillMount(app: App) {
  const table = getTranslationsFromExtensions(app.getExtensions())
  const offered = [...languageConfig.supported_languages, ...selectors.getActiveLocales(app.getStore().getState())]
  if (offered.some(isFurtherLanguage))
    mergeTranslations(table, await optional('further', () => loadFurtherLanguages(app.getExtensions())))
  if (getBuildConfig().application.formal) mergeTranslations(table, await optional('formal', loadFormalTexts))
  mergeTranslations(table, clientTranslations)
  if (configUpdateService.isEnabled()) mergeTranslations(table, await optional('updated', loadUpdatedTexts))
  I18n.translations = { ...I18n.translations, ...table }
  app.getStore().dispatch(setLocale(await getResolvedLocaleForApp()))
}
setPriority(appWillMount, after(priorities.INIT))

export function appDidMount(app: App) {
  addPointNames(app.getStore())
}
setPriority(appDidMount, after(priorities.DEFAULT))
