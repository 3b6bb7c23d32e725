import { appState } from '@app/device/app-state'
import { type App, priorities, setPriority } from '@app/framework'
import { expireCollections } from '@app/resources'
import type { Store } from 'redux'
import { appActions, extractAppActions } from '../appActions'
import { configUpdateService } from '../configuration/ConfigurationUpdateService'
import { ext } from '../names'
import { setQueueTargetComplete } from '../state/actions'
import { isConfigurationLoaded } from '../state/selectors'
import { t } from '../texts'
import { keepApplication } from './appInfo'
import { loadConfiguration } from './loadConfiguration'

/**
 * Marks stored lists that have expired, now and whenever the app returns to the foreground. Returns a function that stops this.
 */
function startExpiryCheck(store: Store): () => void {
  let last = 'active'
  store.dispatch(expireCollections())
  return appState.on(next => {
    if (next === 'active' && last !== 'active') store.dispatch(expireCollections())
    last = next
  })
}

let stopExpiryCheck: (() => void) | undefined

export function appWillMount(app: App): Promise<void> {
  const store = app.getStore()
  configUpdateService.update({ screens: app.getScreens(), themes: app.getThemes() })
  keepApplication(app)
  extractAppActions(app, appActions)
  stopExpiryCheck = startExpiryCheck(store)
  return loadConfiguration(app)
}
setPriority(appWillMount, priorities.INIT)

export function appDidMount(app: App) {
  if (!isConfigurationLoaded(app.getStore().getState())) throw new Error(t('configurationLoadErrorMessage'))
}

export function appDidFinishLaunching(app: App) {
  app.getStore().dispatch(setQueueTargetComplete(ext()))
}

export function appWillUnmount() {
  stopExpiryCheck?.()
}
