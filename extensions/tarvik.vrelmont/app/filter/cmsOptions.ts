import type { FilterItem } from './types'

const isCmsDriven = (item: FilterItem) => item?.type === 'multi-select' && !item.options?.length

/** The models whose fields offer the choices of items without options of their own. */
export function getKeysFromFilterDefinition(items: FilterItem[]): string[] {
  const keys = items.filter(isCmsDriven).map(item => {
    if (!item.attribute) console.warn('A filter item has no attribute:', item)
    return item.attribute?.split('.')[1]
  })
  return [...new Set(keys.filter((key): key is string => Boolean(key)))]
}

/** Gives such items the name and the options of their field, as soon as its model is there. */
export function withCmsOptions(items: FilterItem[], models: any[]): FilterItem[] {
  return items.map(item => {
    if (!isCmsDriven(item) || !item.attribute) return item
    const [, modelKey, fieldKey] = item.attribute.split('.')
    const fields = models.find(model => model?.key === modelKey)?.definition?.fields
    const field = Array.isArray(fields) ? fields.find((entry: any) => entry?.key === fieldKey) : undefined
    return field ? { ...item, label: field.name, options: field.options } : item
  })
}
