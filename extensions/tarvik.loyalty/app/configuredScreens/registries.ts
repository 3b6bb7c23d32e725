import type { AnyComponent } from '@app/kit'
import type { ResourceCall, State, Thunk } from '@app/resources'

// Components and data that clients can use on configured screens, by the names in their settings. Extensions add theirs while
// they load, so this file imports no screen, component or other extension.

/** Makes a record without a prototype, so that names such as "constructor" find nothing. */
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
  /** Returns the action that loads the list. */
  fetch(query: ListQuery): ResourceCall | Thunk
  /** Name of the component in `uiComponents` that draws the rows by default. */
  usualComponent?: string
  /** For lists that have no load status of their own. */
  isLoading?(state: State): boolean
  isError?(state: State): boolean
}

export const dataSources = createRegistry<ListDataSource>()

/**
 * Components for the rows and cards of such lists. Their props include the record as `item`, `index`, `numberOfItems` and
 * `fetchData`.
 */
export const uiComponents = createRegistry<AnyComponent>()

// Registering a name again replaces its entry.

export function registerGenericTreeComponent(name: string, component: AnyComponent): void {
  genericComponents[name] = component
}

export function registerDataSource(dataType: string, source: ListDataSource): void {
  dataSources[dataType] = source
}

export function registerUiComponent(name: string, component: AnyComponent): void {
  uiComponents[name] = component
}
