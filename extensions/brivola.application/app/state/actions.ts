import { loaded } from '@app/resources'
import { configuration } from '@client/document'
import { readDocument } from '../configuration/readDocument'
import type { ConfigurationDocument } from '../configuration/types'
import {
  CONFIGURATION_SCHEMA,
  CONFIGURATION_TAG,
  HIDE_SHORTCUTS,
  QUEUE_TARGET_COMPLETED,
  RESTART_APP,
  SHOW_ALL_SHORTCUTS,
  SHOW_SHORTCUT,
} from '../names'

export const hideShortcuts = (shortcutIds: Iterable<string>) => ({ type: HIDE_SHORTCUTS, shortcutIds })
export const showShortcut = (shortcutId: string) => ({ type: SHOW_SHORTCUT, shortcutId })
export const showAllShortcuts = () => ({ type: SHOW_ALL_SHORTCUTS })
export const setQueueTargetComplete = (extensionId: string) => ({ type: QUEUE_TARGET_COMPLETED, payload: extensionId })
/** Has no effect until it is dispatched. To restart the app directly, call the function in `restart/restartApp.ts`. */
export const restartApp = () => ({ type: RESTART_APP })

/** Puts a configuration into the store, by default the build's own. */
export const loadLocalConfiguration = (document: ConfigurationDocument = configuration) =>
  loaded(CONFIGURATION_SCHEMA, readDocument(document), CONFIGURATION_TAG)
