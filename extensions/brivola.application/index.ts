export { buildConfig } from '@app/client'
export { configuration } from '@app/client/configuration/document'
export { RemoteDataListScreen, RemoteDataListScreen as ListScreen } from 'brivola.layouts/app/lists/RemoteDataListScreen'
export { getFirstShortcut } from 'brivola.navigation/app/state'
export { appActions, getAppAction } from './app/appActions'
export { configUpdateService } from './app/configuration/ConfigurationUpdateService'
export type { Configuration, ConfigurationDocument, ScreenEntry, Shortcut, Theme } from './app/configuration/types'
export { InlineMap } from './app/maps/InlineMap'
export { MapView } from './app/maps/MapView'
export { CONFIGURATION_SCHEMA, EXTENSIONS_SCHEMA, ext, QUEUE_TARGET_COMPLETED, RESTART_APP } from './app/names'
export { openInitialScreen } from './app/restart/middleware'
export { getAppId, isDevelopment, isProduction, isRelease } from './app/start/appInfo'
export { AppInitQueue } from './app/state/AppInitQueue'
export { hideShortcuts, restartApp, setQueueTargetComplete, showAllShortcuts, showShortcut } from './app/state/actions'
export {
  getAllShortcuts,
  getAppInitQueueComplete,
  getConfiguration,
  getExtensionServiceUrl,
  getExtensionSettings,
  getHiddenShortcuts,
  getShortcut,
  isConfigurationLoaded,
  isShortcutVisible,
} from './app/state/selectors'
