/** Fills rows of `columns` columns with the items in their order; an item takes `span(item)` columns. */
export function groupRows<Item>(items: Item[], columns: number, span: (item: Item) => number = () => 1): Item[][] {
  const rows: Item[][] = []
  let free = 0
  for (const item of items) {
    const width = span(item)
    if (!rows.length || width > free) {
      rows.push([])
      free = columns
    }
    rows[rows.length - 1].push(item)
    free -= width
  }
  return rows
}
