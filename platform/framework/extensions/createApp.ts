import type { Store } from 'redux'
import { extractNamedExports } from './namedExports'
import type { App, AppProps, AppStore, Registry, ScreenComponent } from './types'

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

function collectMembers<T>(registry: Registry, exportName: string, isWanted = (_member: T) => true): Record<string, T> {
  const found: Record<string, T> = {}
  for (const [id, members] of Object.entries(extractNamedExports<Record<string, T>>(registry, exportName))) {
    for (const [name, member] of Object.entries(members)) {
      if (member && isWanted(member)) found[`${id}.${name}`] = member
    }
  }
  return found
}
