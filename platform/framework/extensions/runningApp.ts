import type { App, ExtensionModule } from './types'

let running: App | undefined

export function setRunningApp(app: App) {
  running = app
}

/** The application object; there from the mount of the root on. */
export const getApp = (): App => running as App

export const hasExtension = (id: string): boolean => getExtension(id) !== undefined

/** What another extension exports in its `extension.ts`. Undefined when this build comes without it: its features are then off. */
export function getExtension<T = ExtensionModule>(id: string): T | undefined {
  const registry = running?.getExtensions() ?? {}
  return Object.hasOwn(registry, id) ? (registry[id] as T) : undefined
}
