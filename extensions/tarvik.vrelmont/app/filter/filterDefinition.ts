import type { FilterItem } from './types'

export interface FilterDefinition {
  filters: FilterItem[]
  settings: { isCollapsible?: boolean; autoChangeTrigger?: boolean }
}

/** A shortcut's setting `filterDefinition`; `null` when it is missing or no JSON: the list has no filter then. */
export function parseFilterDefinition(text: unknown): FilterDefinition | null {
  if (typeof text !== 'string' || !text) return null
  try {
    const { filters, settings } = JSON.parse(text) ?? {}
    return Array.isArray(filters) ? { filters, settings: settings ?? {} } : null
  } catch {
    return null
  }
}
