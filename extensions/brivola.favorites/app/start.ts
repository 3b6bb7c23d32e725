import type { App } from '@app/framework'
import { getAllShortcuts } from 'brivola.application/app/state/selectors'
import { loadFavoritesSchemas, restoreFavorites } from './favorites'

/** Restores the favourites of every schema that a shortcut's `favoritesSchemas` names. */
export function appDidMount(app: App): void {
  const store = app.getStore()
  const named = getAllShortcuts(store.getState()).flatMap(({ settings }) => settings?.favoritesSchemas ?? [])
  const schemas = [...new Set(named.filter((schema: unknown): schema is string => typeof schema === 'string' && schema !== ''))]
  if (!schemas.length) return
  store.dispatch(loadFavoritesSchemas(Object.fromEntries(schemas.map(schema => [schema, true]))))
  for (const schema of schemas) void store.dispatch(restoreFavorites(schema as string))
}
