import { API_ENDPOINT, getBuildConfig } from '@app/client'
import type { AppStore } from '@app/framework'
import { registerResource } from '@app/resources'
import { configUpdateService } from '../configuration/ConfigurationUpdateService'
import { CONFIGURATION_SCHEMA } from '../names'
import { fetchConfiguration, loadLocalConfiguration } from '../state/actions'
import { getAppId, isRelease } from './appInfo'

const FETCH_LIMIT_MS = 15_000

export function registerConfigurationResource() {
  registerResource({
    schema: CONFIGURATION_SCHEMA,
    request: {
      endpoint: `${API_ENDPOINT}/app_editor/${getBuildConfig().clientId}/configuration`,
      headers: { Accept: 'application/json' },
    },
  })
}

const timeLimit = () => new Promise((_, reject) => setTimeout(() => reject(new Error('no answer in time')), FETCH_LIMIT_MS))

async function fetchFromServer(store: AppStore) {
  try {
    await Promise.race([store.dispatch(fetchConfiguration(getAppId())), timeLimit()])
  } catch {
    console.warn('The configuration could not be fetched: the one of the build is used.')
    store.dispatch(loadLocalConfiguration())
  }
}

/** Resolves once the configuration is in the store. A release build has it there before this returns. */
export async function loadConfiguration(store: AppStore): Promise<void> {
  if (configUpdateService.isEnabled()) {
    const update = await configUpdateService.getConfigurationUpdate()
    store.dispatch(loadLocalConfiguration(update.resources.app_config))
  } else if (isRelease()) {
    store.dispatch(loadLocalConfiguration())
  } else {
    await fetchFromServer(store)
  }
}
