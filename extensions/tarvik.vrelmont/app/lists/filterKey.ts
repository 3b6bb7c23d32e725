import { isRecord } from '@app/resources'
import type { FilterItem } from './filterDefinition'

const NO_FILTER = 'filter_none'

/** Converts a filter value to a string. Ranges become JSON, because `String` would give all of them the same text. */
const textOf = (value: unknown): string => {
  if (Array.isArray(value)) return value.map(textOf).join()
  return isRecord(value) ? JSON.stringify(value) : String(value)
}

/** Returns the short key under which a list stores its results for these filter values. */
export function generateFilterKey(filterValues: unknown): string {
  if (typeof filterValues !== 'string' || !filterValues) return NO_FILTER
  try {
    const values = JSON.parse(filterValues)
    const members = typeof values === 'object' && values !== null ? Object.entries(values) : []
    return members.map(([name, value]) => `${name}_${textOf(value)}`).join('-') || NO_FILTER
  } catch {
    return NO_FILTER
  }
}

const isFromCustomer = (preset: unknown) =>
  typeof preset === 'string' && (preset.includes('custom_user_field') || preset.includes('subclient_relationship'))

const queries: Record<string, (item: FilterItem) => unknown> = {
  'multi-select': ({ default: preset, options }) => (options?.some(option => option.value === preset) ? [preset] : undefined),
  boolean: ({ default: preset }) => preset || undefined,
  range: ({ default: preset }) => (preset.min === '' && preset.max === '' ? undefined : [preset.min, preset.max]),
  text: ({ default: preset }) => preset,
  radio: ({ default: preset }) => preset,
}

/** Returns the filter of a list without a filter panel. Other lists start with `useInitialFilter`, like the panel. */
export function generateFilterQuery(items: unknown): string {
  if (!Array.isArray(items)) return '{}'
  const entries = items
    .filter(item => item?.attribute && item.default != null && !isFromCustomer(item.default) && Object.hasOwn(queries, item.type))
    .map(item => [item.attribute, queries[item.type]?.(item)])
  return JSON.stringify(Object.fromEntries(entries))
}
