import { API_ENDPOINT, getClientId } from '@app/client'
import type { ExtensionSettings, ExtensionWithSettings } from '@app/client/settings/configuration'
import { entry, isInitialized, readOne, readRecord, type StoredRecord } from '@app/resources'
import type { Configuration, Shortcut } from '../configuration/types'
import { ext, SHORTCUTS_SCHEMA } from '../names'

const noSettings = {}

export const getExtensionState = (state: any) => state[ext()]

/** The configuration with its navigation and themes; reports itself as not initialized before it is loaded. */
export const getConfiguration = (state: any): Configuration => readOne(getExtensionState(state).configuration, state)

export function isConfigurationLoaded(state: any): boolean {
  const configuration = getConfiguration(state)
  // A failed load has ended too, but gives nothing.
  return isInitialized(configuration) && Boolean(configuration.id)
}

const settingsOf = (state: any, extensionId: string): any =>
  entry<StoredRecord>(getExtensionState(state).extensions, extensionId)?.attributes.settings

/** What the client configured for an extension. Everyone who reads a key gives his own default. */
export const getExtensionSettings = <Id extends ExtensionWithSettings>(state: any, extensionId: Id): ExtensionSettings[Id] =>
  settingsOf(state, extensionId) ?? noSettings

export function getExtensionServiceUrl(state: any, extensionId: string, service: string): string | undefined {
  if (extensionId === 'brivola.cms') return `${API_ENDPOINT}/clients/${getClientId()}`
  return entry(settingsOf(state, extensionId)?.services?.core, service)
}

export const getShortcut = (state: any, shortcutId: string): Shortcut | undefined =>
  readRecord<Shortcut>(SHORTCUTS_SCHEMA, shortcutId, state)

let allShortcuts: { of?: object; list: Shortcut[] } = { list: [] }

/** In the order of the configuration; the same list until another configuration is loaded. */
export function getAllShortcuts(state: any): Shortcut[] {
  const stored = getExtensionState(state).shortcuts
  if (allShortcuts.of !== stored) {
    allShortcuts = { of: stored, list: Object.keys(stored).map(id => getShortcut(state, id)!) }
  }
  return allShortcuts.list
}

export const getHiddenShortcuts = (state: any): string[] => getExtensionState(state).hiddenShortcuts

export const isShortcutVisible = (state: any, shortcutId: string): boolean => !getHiddenShortcuts(state).includes(shortcutId)

export const getAppInitQueue = (state: any): Record<string, boolean> => getExtensionState(state).appInitQueue

export const getAppInitQueueComplete = (state: any): boolean => Object.values(getAppInitQueue(state)).every(Boolean)
