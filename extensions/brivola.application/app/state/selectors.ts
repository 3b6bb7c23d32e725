import { isInitialized, readOne, readRecord, type State } from '@app/resources'
import type { Configuration, Shortcut } from '../configuration/types'
import { SHORTCUTS_SCHEMA } from '../names'

export const getExtensionState = (state: State) => state['brivola.application']

/** Returns the configuration with its navigation and themes. Its status is "not initialized" until it is loaded. */
export const getConfiguration = (state: State): Configuration => readOne(getExtensionState(state).configuration, state)

export function isConfigurationLoaded(state: State): boolean {
  const configuration = getConfiguration(state)
  // After a failed load, `isInitialized` is also true, but there is no id.
  return isInitialized(configuration) && Boolean(configuration.id)
}

export const getShortcut = (state: State, shortcutId: string): Shortcut | undefined =>
  readRecord<Shortcut>(SHORTCUTS_SCHEMA, shortcutId, state)

let allShortcuts: { of?: object; list: Shortcut[] } = { list: [] }

/**
 * Returns the shortcuts in the order of the configuration. The result stays the same list until another configuration is loaded.
 */
export function getAllShortcuts(state: State): Shortcut[] {
  const stored = getExtensionState(state).shortcuts
  if (allShortcuts.of !== stored) {
    allShortcuts = { of: stored, list: Object.keys(stored).map(id => getShortcut(state, id)!) }
  }
  return allShortcuts.list
}

export const getHiddenShortcuts = (state: State): string[] => getExtensionState(state).hiddenShortcuts

export const isShortcutVisible = (state: State, shortcutId: string): boolean => !getHiddenShortcuts(state).includes(shortcutId)

export const getAppInitQueue = (state: State): Record<string, boolean> => getExtensionState(state).appInitQueue

export const getAppInitQueueComplete = (state: State): boolean => Object.values(getAppInitQueue(state)).every(Boolean)
