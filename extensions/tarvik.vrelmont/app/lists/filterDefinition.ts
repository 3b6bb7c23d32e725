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

/** One thing that a list can be narrowed by, as the client's settings describe it. */
export interface FilterItem {
  attribute: string
  type: string
  label?: string
  name?: string
  options?: FilterOption[]
  default?: AnyValue
  /** `false`: no control, but the default applies. */
  visible?: boolean
}

export interface Range {
  min: string
  max: string
}

export type FilterValues = AnyRecord

/** Where defaults that name a field of the customer's come from. */
export interface Customer {
  user?: UserProfile
  shopCustomerRelationships?: ShopCustomerRelationship[]
}

export interface FilterDefinition {
  filters: FilterItem[]
  settings: { isCollapsible?: boolean; autoChangeTrigger?: boolean }
}

const option = recordOf({}, { value: textOrNumber, name: text })
/** One that names no attribute, or has no kind, narrows nothing. */
export const readFilterItems: Reader<FilterItem[]> = listOf(
  recordOf(
    { label: text, name: text, options: listOf(option), default: anything, visible: flag },
    { attribute: text, type: text },
  ),
)
const readFilterSettings = recordOf({ isCollapsible: flag, autoChangeTrigger: flag })

/** A shortcut's setting `filterDefinition`; `null` when it is missing or no JSON: the list has no filter then. */
export function parseFilterDefinition(json: unknown): FilterDefinition | null {
  if (typeof json !== 'string' || !json) return null
  try {
    const definition = JSON.parse(json)
    const filters = readFilterItems(definition?.filters)
    return filters ? { filters, settings: readFilterSettings(definition.settings) ?? {} } : null
  } catch {
    console.warn('A filter definition is no JSON and is left out.')
    return null
  }
}

const isCmsDriven = (item: FilterItem) => item.type === 'multi-select' && !item.options?.length

/** The models whose fields offer the choices of items without options of their own. */
export function getKeysFromFilterDefinition(items: FilterItem[]): string[] {
  const keys = items.filter(isCmsDriven).map(item => item.attribute.split('.')[1])
  return [...new Set(keys.filter((key): key is string => Boolean(key)))]
}

/** Gives such items the name and the options of their field, as soon as its model is there. */
export function withCmsOptions(items: FilterItem[], models: CmsModel[]): FilterItem[] {
  return items.map(item => {
    if (!isCmsDriven(item)) return item
    const [, modelKey, fieldKey] = item.attribute.split('.')
    const fields = models.find(model => model?.key === modelKey)?.definition?.fields
    const field = Array.isArray(fields) ? fields.find(entry => entry?.key === fieldKey) : undefined
    return field ? { ...item, label: field.name, options: field.options } : item
  })
}
