import { type App, after, priorities, type Registry, setPriority } from '@app/framework'
import { getBuildConfig, languageConfig } from '@app/settings'
import { warnDevelopers } from '@app/settings/warnDevelopers'
import { clientTranslations } from '@client/texts'
import { I18n } from '../I18n'
import { isFurtherLanguage, loadFurtherLanguages } from '../languages/furtherLanguages'
import { getResolvedLocaleForApp } from '../locale/resolveLocale'
import { selectors, setLocale } from '../state'
import { getTranslationsFromExtensions, loadTranslations, mergeTranslations, type TranslationTable } from './mergeTranslations'
import { addPointNames } from './pointNames'

/** Returns texts by locale. */
type LoadTexts = () => Promise<Record<string, object> | undefined>
let loadUpdatedTexts: LoadTexts = async () => undefined

/** Sets the function that loads the texts of a configuration update. They override the build's own texts. */
export function setUpdatedTexts(load: LoadTexts) {
  loadUpdatedTexts = load
}

/**
 * Returns the English texts of the extensions and the client. Apps in further languages show them where their own texts are
 * missing.
 */
function completeTexts(extensions: Registry) {
  const table = getTranslationsFromExtensions(extensions)
  mergeTranslations(table, clientTranslations)
  mergeTranslations(table, { en: { 'brivola.navigation': { shortcuts: '' } } })
  return table.en
}

export async function appWillMount(app: App) {
  const extensions = app.getExtensions()
  const table = getTranslationsFromExtensions(extensions)
  const offered = [...languageConfig.supported_languages, ...selectors.getActiveLocales(app.getStore().getState())]
  if (offered.some(isFurtherLanguage)) mergeTranslations(table, await loadFurtherLanguages(extensions))
  if (isFurtherLanguage(languageConfig.default_language)) I18n.lastResort = completeTexts(extensions)
  if (getBuildConfig().application.formal) mergeTranslations(table, await loadTranslations(extensions, 'formalTranslations'))
  mergeTranslations(table, clientTranslations)
  mergeTranslations(table, (await loadUpdatedTexts()) as TranslationTable | undefined)
  I18n.translations = table
  for (const locale of offered) {
    // Reading the texts here would be slow, so this only checks that they exist.
    const hasTexts = [locale, locale.split('-', 1)[0]!].some(name => Object.hasOwn(table, name))
    if (!hasTexts)
      warnDevelopers(`There are no texts in "${locale}", one of the app's languages. The client's texts.ts can add them.`)
  }
  app.getStore().dispatch(setLocale(await getResolvedLocaleForApp()))
}
setPriority(appWillMount, after(priorities.INIT))

export function appDidMount(app: App) {
  addPointNames(app.getStore())
}
setPriority(appDidMount, after(priorities.DEFAULT))
