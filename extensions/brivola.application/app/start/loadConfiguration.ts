import type { App } from '@app/framework'
import { kindOf, path, requestJson } from '@app/resources'
import { API_ENDPOINT, getClientId, takeServedBuild } from '@app/settings'
import { warnDevelopers } from '@app/settings/warnDevelopers'
import { configuration } from '@client/document'
import { getResolvedLocaleForApp } from 'brivola.i18n/app/locale/resolveLocale'
import { appActions } from '../appActions'
import { configUpdateService } from '../configuration/ConfigurationUpdateService'
import { hasStart } from '../configuration/fitsThisBuild'
import type { ConfigurationDocument } from '../configuration/types'
import { loadLocalConfiguration } from '../state/actions'
import { isRelease } from './appInfo'

const FETCH_LIMIT_MS = 15_000

/** Loads the configuration that the client is still editing. Returns undefined if the app couldn't start with it. */
async function fetchConfiguration(app: App): Promise<ConfigurationDocument | undefined> {
  const { body } = await requestJson(API_ENDPOINT + path`/app_editor/${getClientId()}/configuration`, {
    headers: {
      Accept: 'application/json',
      'Accept-Language': await getResolvedLocaleForApp(),
      'Vrelmont-Client-Id': getClientId(),
    },
    timeout: FETCH_LIMIT_MS,
  })
  if (hasStart(body as ConfigurationDocument, { themes: app.getThemes() })) return body as ConfigurationDocument
  console.warn(
    "The server's configuration names no first shortcut with a screen, or no theme of this build. The build's own one is used.",
  )
  return undefined
}

function tellFaults(document: ConfigurationDocument, app: App) {
  if (process.env.EXPO_PUBLIC_DEV) {
    const { findFaults } = require('../configuration/findFaults') as typeof import('../configuration/findFaults')
    findFaults(document, { screens: app.getScreens(), actions: appActions }).forEach(warnDevelopers)
  }
}

/** Resolves once the configuration is in the store. */
export async function loadConfiguration(app: App): Promise<void> {
  const { dispatch } = app.getStore()
  if (configUpdateService.isEnabled()) {
    const update = await configUpdateService.getConfigurationUpdate()
    dispatch(loadLocalConfiguration(update.resources.app_config))
    tellFaults(update.resources.app_config, app)
  } else if (isRelease()) {
    dispatch(loadLocalConfiguration())
  } else {
    const served = await fetchConfiguration(app).catch(error =>
      console.warn('The configuration could not be fetched. The one in the build is used.', kindOf(error)),
    )
    takeServedBuild(served?.data.attributes?.devBuild)
    const document = served ?? configuration
    dispatch(loadLocalConfiguration(document))
    tellFaults(document, app)
  }
}
