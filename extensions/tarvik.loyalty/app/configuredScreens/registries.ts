import type { AnyComponent } from '@app/kit'
import type { ResourceCall, State, Thunk } from '@app/resources'

// What clients can put on the screens that they configure, by the names that their settings use. Extensions add theirs while
// they load, so nothing here imports a screen, a component or another extension.

/** Any name may be looked up in it: those that every object answers to ("constructor") are no entries. */
const createRegistry = <Entry>(): Record<string, Entry> => Object.create(null)

/** Parts of a screen. */
export const genericComponents = createRegistry<AnyComponent>()

export interface ListQuery {
  limit?: number
  filter?: string
  ordering?: string
}

/** Where a list screen gets its rows. */
export interface ListDataSource {
  /** The list for a filter, as the resource layer keeps it, with its load status. */
  get(state: State, filterKey: string): object | undefined
  /** What to dispatch to load it. */
  fetch(query: ListQuery): ResourceCall | Thunk
  /** Of `uiComponents`: its rows where the client names no other. */
  usualComponent?: string
  /** For lists that have no load status of their own. */
  isLoading?(state: State): boolean
  isError?(state: State): boolean
}

export const dataSources = createRegistry<ListDataSource>()

/** Rows and cards of such a list. They get the record as `item`, its `index`, `numberOfItems` and `fetchData`. */
export const uiComponents = createRegistry<AnyComponent>()

// A later entry replaces one of the same name.

export function registerGenericTreeComponent(name: string, component: AnyComponent): void {
  genericComponents[name] = component
}

export function registerDataSource(dataType: string, source: ListDataSource): void {
  dataSources[dataType] = source
}

export function registerUiComponent(name: string, component: AnyComponent): void {
  uiComponents[name] = component
}
