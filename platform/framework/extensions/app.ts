import type { ReactNode } from 'react'
import type { Store } from 'redux'
import { extractNamedExports } from './collect'
import type { App, AppProps, AppStore, ExtensionModule, Registry, ScreenComponent } from './types'

export function createApp(registry: Registry, props: AppProps): App {
  let store: AppStore
  let screens: Record<string, ScreenComponent> | undefined
  return {
    props,
    get store() {
      return store
    },
    getStore: () => store,
    setStore(created: Store<any>) {
      store = created as AppStore
    },
    getExtensions: () => registry,
    getScreens() {
      screens ??= collectMembers<ScreenComponent>(registry, 'screens', screen => !screen.isPart)
      return screens
    },
    getThemes: () => collectMembers(registry, 'themes'),
  }
}

function collectMembers<T>(registry: Registry, exportName: string, isIncluded = (_member: T) => true): Record<string, T> {
  const found: Record<string, T> = {}
  for (const [id, members] of Object.entries(extractNamedExports<Record<string, T>>(registry, exportName))) {
    for (const [name, member] of Object.entries(members)) {
      if (member && isIncluded(member)) found[`${id}.${name}`] = member
    }
  }
  return found
}

let running: App | undefined

export function setRunningApp(app: App) {
  running = app
}

/** Returns the running app. Only call it after the root component has mounted. */
export const getApp = (): App => running as App

export const hasExtension = (id: string): boolean => getExtension(id) !== undefined

/**
 * Returns the exports of an extension's `index.ts`. Returns undefined if this build doesn't include the extension. Features that
 * need it should then be hidden.
 */
export function getExtension<T = ExtensionModule>(id: string): T | undefined {
  const registry = running?.getExtensions() ?? {}
  return Object.hasOwn(registry, id) ? (registry[id] as T) : undefined
}

/** The type of an extension's `ext` function. Its results have literal types, so that the compiler can check the names. */
export interface Ext<Id extends string> {
  (): Id
  <Name extends string>(name: Name): `${Id}.${Name}`
}

/** Creates the `ext` function of an extension. `ext()` returns the extension's id, `ext('name')` returns "id.name". */
export const createExt = <const Id extends string>(id: Id): Ext<Id> =>
  ((name?: string) => (name ? `${id}.${name}` : id)) as Ext<Id>

const context: Record<string, any> = {}

/** Passes extensions' values to its child function. Currently, no extension provides any. */
export function AppContextProvider({ children }: { children: (context: Record<string, any>) => ReactNode }): ReactNode {
  return children(context)
}
