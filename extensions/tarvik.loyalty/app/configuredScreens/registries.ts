import type { AnyComponent } from '@app/kit'
import type { ResourceCall, State, Thunk } from '@app/resources'

// Components and data sources for configured screens, by their names in the client's settings. Don't import screens, components
// or other extensions here, because they import this file.

/** Creates a record without a prototype. Otherwise a name such as "constructor" would find a member of `Object`. */
const createRegistry = <Entry>(): Record<string, Entry> => Object.create(null)

/** Components for configured screens. */
export const genericComponents = createRegistry<AnyComponent>()

export interface ListQuery {
  limit?: number
  filter?: string
  ordering?: string
}

/** The source of a configured list's rows. */
export interface ListDataSource {
  /** Returns the stored list for a filter, with its load status. */
  get(state: State, filterKey: string): object | undefined
  fetch(query: ListQuery): ResourceCall | Thunk
  /** Name of the component in `uiComponents` that draws the rows by default. */
  usualComponent?: string
  /** Only needed if the stored list has no load status of its own. */
  isLoading?(state: State): boolean
  isError?(state: State): boolean
}

export const dataSources = createRegistry<ListDataSource>()

/**
 * Components that draw the rows or cards of configured lists. Their props include the record as `item`, and also `index`,
 * `numberOfItems` and `fetchData`.
 */
export const uiComponents = createRegistry<AnyComponent>()

// In each of these functions, registering a name again replaces the previous entry.

export function registerGenericTreeComponent(name: string, component: AnyComponent): void {
  genericComponents[name] = component
}

export function registerDataSource(dataType: string, source: ListDataSource): void {
  dataSources[dataType] = source
}

export function registerUiComponent(name: string, component: AnyComponent): void {
  uiComponents[name] = component
}
