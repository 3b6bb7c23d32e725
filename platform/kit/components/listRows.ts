export type ListRow<T> =
  { kind: 'featured' | 'item'; key: string; value: T } | { kind: 'section'; key: string; value: string | number | undefined }

interface Plan<T> {
  hasFeaturedItem?: boolean
  getSectionId?: (item: T) => string | number | undefined
}

export const idOf = (item: any): string | number | undefined => item?.id ?? undefined

/** What a list draws, from top to bottom: neighbours with the same section id stand under one header. */
export function planRows<T>(data: readonly T[], { hasFeaturedItem, getSectionId }: Plan<T>): ListRow<T>[] {
  const rows: ListRow<T>[] = []
  const usedKeys = new Set<string>()
  let section: { id: unknown } | undefined
  data.forEach((item, index) => {
    // Pages that moved on the server bring an item twice: equal keys would leave stale rows behind.
    const id = String(idOf(item) ?? index)
    const key = usedKeys.has(id) ? `${id}.${index}` : id
    usedKeys.add(key)
    if (hasFeaturedItem && index === 0) {
      rows.push({ kind: 'featured', key, value: item })
      return
    }
    const sectionId = getSectionId?.(item)
    if (getSectionId && section?.id !== sectionId) {
      section = { id: sectionId }
      rows.push({ kind: 'section', key: `section ${key}`, value: sectionId })
    }
    rows.push({ kind: 'item', key, value: item })
  })
  return rows
}
