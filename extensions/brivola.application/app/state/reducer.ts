import { type AnyRecord, isLoadSuccess, one, storage } from '@app/resources'
import { readExtensionSettings, readShortcut } from '@app/settings/configuration'
import { preventStateRehydration } from 'brivola.redux/app/preventStateRehydration'
import { type Action, combineReducers } from 'redux'
import {
  APPLICATION_SCHEMA,
  CONFIGURATION_SCHEMA,
  CONFIGURATION_TAG,
  EXTENSIONS_SCHEMA,
  HIDE_SHORTCUTS,
  QUEUE_TARGET_COMPLETED,
  SCREENS_SCHEMA,
  SHORTCUTS_SCHEMA,
  SHOW_ALL_SHORTCUTS,
  SHOW_SHORTCUT,
} from '../names'
import { AppInitQueue } from './AppInitQueue'
import type { hideShortcuts, setQueueTargetComplete, showAllShortcuts, showShortcut } from './actions'

type Visibility = ReturnType<typeof hideShortcuts | typeof showShortcut | typeof showAllShortcuts>

function hiddenShortcuts(state: string[] = [], action: Visibility): string[] {
  switch (action.type) {
    case HIDE_SHORTCUTS:
      return [...new Set([...state, ...action.shortcutIds])]
    case SHOW_SHORTCUT:
      return state.filter(id => id !== action.shortcutId)
    case SHOW_ALL_SHORTCUTS:
      return state.length ? [] : state
    default:
      return state
  }
}

function appInitQueue(
  state: Record<string, boolean> = AppInitQueue.formatInitialReducerState(),
  action: ReturnType<typeof setQueueTargetComplete>,
) {
  return action.type === QUEUE_TARGET_COMPLETED ? { ...state, [action.payload]: true } : state
}

type Included = { type?: string; id?: string; attributes?: AnyRecord } | null

/** Settings of the wrong type are left out as they arrive: whoever reads a shortcut need not look again. */
function readResource(resource: Included) {
  if (resource?.type === SHORTCUTS_SCHEMA) return { ...resource, attributes: readShortcut(resource.attributes) }
  if (resource?.type !== EXTENSIONS_SCHEMA) return resource
  return { ...resource, attributes: { settings: readExtensionSettings(resource.id ?? '', resource.attributes?.settings) } }
}

function readConfiguration(action: Action) {
  if (!isLoadSuccess(action, CONFIGURATION_SCHEMA) || !Array.isArray(action.payload?.included)) return action
  return { ...action, payload: { ...action.payload, included: action.payload.included.map(readResource) } }
}

const slice = combineReducers({
  configuration: one(CONFIGURATION_SCHEMA, CONFIGURATION_TAG),
  configurations: storage(CONFIGURATION_SCHEMA),
  applications: storage(APPLICATION_SCHEMA),
  screens: storage(SCREENS_SCHEMA),
  extensions: storage(EXTENSIONS_SCHEMA),
  shortcuts: storage(SHORTCUTS_SCHEMA),
  hiddenShortcuts,
  appInitQueue,
})

export const reducer = preventStateRehydration((state: ReturnType<typeof slice> | undefined, action: Action) =>
  slice(state, readConfiguration(action)),
)
