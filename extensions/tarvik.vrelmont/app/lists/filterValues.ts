import type { AnyValue } from '@app/resources'
import { readCustomField } from 'brivola.application/app/customer/customFields'
import type { Customer, FilterItem, FilterKind, FilterOption, FilterValues, Range } from './filterDefinition'

interface Kind {
  empty: () => AnyValue
  /** Returns the value to send to the server, or `undefined` if the filter isn't set. */
  toWire: (value: AnyValue) => unknown
}

const rangeToWire = (value: unknown) => {
  if (typeof value !== 'object' || value === null) return undefined
  const { min, max } = value as Partial<Range>
  return min || max ? { ...(min && { min }), ...(max && { max }) } : undefined
}

const filled = (value: unknown) => (value === '' || value == null ? undefined : value)

const kinds = new Map<string, Kind>([
  [
    'multi-select',
    {
      empty: () => [],
      toWire: (chosen: FilterOption[]) => (chosen?.length ? chosen.map(option => option.value) : undefined),
    },
  ],
  ['boolean', { empty: () => false, toWire: value => value || undefined }],
  ['text', { empty: () => '', toWire: filled }],
  ['range', { empty: () => ({ min: '', max: '' }), toWire: rangeToWire }],
  ['radio', { empty: () => '', toWire: filled }],
] satisfies [FilterKind, Kind][])

const emptyValue = (type: string) => kinds.get(type)?.empty()

/** Drops items of unknown types. */
const usable = (items: FilterItem[]) => items.filter(item => item?.attribute && kinds.has(item.type))

/** Looks up a default such as "custom_user_field.city" in the customer's profile. */
function fromCustomer(text: string, { user, shopCustomerRelationships }: Customer): { value: unknown } | null {
  const field = text.split('.')[1]
  if (!field) return null
  if (text.includes('custom_user_field')) {
    const value: AnyValue = readCustomField(user, field)
    // The server sends the customer's place as a record.
    return { value: value?.id ?? value }
  }
  if (!text.includes('subclient_relationship')) return null
  const relationship = shopCustomerRelationships?.[0]
  return { value: relationship && Object.hasOwn(relationship, field) ? relationship[field] : undefined }
}

function initialValue(item: FilterItem, customer: Customer) {
  const { default: preset, type, options } = item
  if (preset == null) return emptyValue(type)
  const found = typeof preset === 'string' ? fromCustomer(preset, customer) : null
  if (type === 'multi-select') {
    if (found) return (options ?? []).filter(option => option.value === found.value).slice(0, 1)
    return Array.isArray(preset) ? preset : []
  }
  return found ? (found.value ?? emptyValue(type)) : preset
}

export const initializeFilterValues = (items: FilterItem[], customer: Customer): FilterValues =>
  Object.fromEntries(usable(items).map(item => [item.attribute, initialValue(item, customer)]))

/** Returns the parts of the customer's profile with which these filters start, as one text that changes with them. */
export const profileDefaults = (items: FilterItem[], customer: Customer): string =>
  JSON.stringify(usable(items).map(({ default: preset }) => typeof preset === 'string' && fromCustomer(preset, customer)))

function toggled(chosen: FilterOption[], option: FilterOption): FilterOption[] {
  const rest = chosen.filter(entry => entry.value !== option.value)
  return rest.length < chosen.length ? rest : [...chosen, option]
}

/** Returns an item's new value after a change. Toggles multiple-choice options, and keeps the unchanged end of a range. */
export function updatedFilterValue(item: FilterItem, current: AnyValue, change = emptyValue(item.type)) {
  if (item.type === 'multi-select') return toggled(current ?? [], change)
  return item.type === 'range' ? { ...current, ...change } : change
}

/** Converts the filter values to the text that the server expects: compact JSON, in the order of the definition. */
export function normalizeFilterValues(items: FilterItem[], values: FilterValues): string {
  const sent = usable(items).map(item => [item.attribute, kinds.get(item.type)?.toWire(values[item.attribute])])
  return JSON.stringify(Object.fromEntries(sent))
}
