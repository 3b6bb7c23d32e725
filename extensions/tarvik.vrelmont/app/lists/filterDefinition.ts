import type { AnyRecord, AnyValue } from '@app/resources'
import { anything, flag, listOf, type Reader, recordOf, text, textOrNumber } from '@app/settings/readers'
import type { ShopCustomerRelationship } from 'brivola.application/app/customer/relationship'
import type { UserProfile } from 'brivola.application/app/customer/types'
import type { CmsModel } from './cmsModel'

export interface FilterOption {
  value: string | number
  name: string
}

export type FilterKind = 'multi-select' | 'boolean' | 'text' | 'range' | 'radio'

/** One item of a list's filter, as the client's settings define it. */
export interface FilterItem {
  attribute: string
  type: string
  label?: string
  name?: string
  options?: FilterOption[]
  default?: AnyValue
  /** If `false`, the panel has no control for this item, but its default still applies. */
  visible?: boolean
}

export interface Range {
  min: string
  max: string
}

export type FilterValues = AnyRecord

/** The customer's data. A filter's default value can come from here, for example "custom_user_field.city". */
export interface Customer {
  user?: UserProfile
  shopCustomerRelationships?: ShopCustomerRelationship[]
}

export interface FilterDefinition {
  filters: FilterItem[]
  settings: { isCollapsible?: boolean; autoChangeTrigger?: boolean }
}

const option = recordOf({}, { value: textOrNumber, name: text })
/** Reads the items of a filter. Ignores items without an attribute or a type. */
export const readFilterItems: Reader<FilterItem[]> = listOf(
  recordOf(
    { label: text, name: text, options: listOf(option), default: anything, visible: flag },
    { attribute: text, type: text },
  ),
)
const readFilterSettings = recordOf({ isCollapsible: flag, autoChangeTrigger: flag })

/** Parses a shortcut's setting `filterDefinition`. Returns `null` if it is missing or invalid, which means no filter. */
export function parseFilterDefinition(json: unknown): FilterDefinition | null {
  if (typeof json !== 'string' || !json) return null
  try {
    const definition = JSON.parse(json)
    const filters = readFilterItems(definition?.filters)
    return filters ? { filters, settings: readFilterSettings(definition.settings) ?? {} } : null
  } catch {
    console.warn('A filter definition is not valid JSON and is ignored.')
    return null
  }
}

const isCmsDriven = (item: FilterItem) => item.type === 'multi-select' && !item.options?.length

/** Returns the keys of the content models that supply options for the items. */
export function getKeysFromFilterDefinition(items: FilterItem[]): string[] {
  const keys = items.filter(isCmsDriven).map(item => item.attribute.split('.')[1])
  return [...new Set(keys.filter((key): key is string => Boolean(key)))]
}

/** Fills in the labels and options that come from content models. */
export function withCmsOptions(items: FilterItem[], models: CmsModel[]): FilterItem[] {
  return items.map(item => {
    if (!isCmsDriven(item)) return item
    const [, modelKey, fieldKey] = item.attribute.split('.')
    const fields = models.find(model => model?.key === modelKey)?.definition?.fields
    const field = Array.isArray(fields) ? fields.find(entry => entry?.key === fieldKey) : undefined
    return field ? { ...item, label: field.name, options: field.options } : item
  })
}
