import { one, storage } from '@app/resources'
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
  slice(state, action),
)
