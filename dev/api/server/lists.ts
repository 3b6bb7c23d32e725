export type Row = Record<string, any>

/**
 * Applies a request's filter, search, order and paging to a list. Returns the page, and where the previous and the next page
 * begin.
 */
export function chooseRows(rows: Row[], query: URLSearchParams, pageSize?: number) {
  const ids = query.get('filter[id]')?.split(',')
  const found = rows
    .filter(row => !ids || ids.includes(String(row.id)))
    .filter(endingAfter(query.get('filter[endTime][gt]')))
    .filter(matching(readFilter(query.get('filter')), rows))
    .filter(containing(query.get('query')))
  const sorted = inOrder(found, query.get('ordering') ?? query.get('sort'))
  const limit = Number(query.get('page[limit]') ?? query.get('limit') ?? (ids ? 0 : pageSize)) || sorted.length
  const offset = Number(query.get('page[offset]') ?? query.get('offset')) || 0
  return {
    page: sorted.slice(offset, offset + limit),
    count: sorted.length,
    next: offset + limit < sorted.length ? offset + limit : undefined,
    previous: offset > 0 ? Math.max(0, offset - limit) : undefined,
  }
}

/** Removes news and events that have ended. Rows without a time stay. */
function endingAfter(time: string | null): (row: Row) => boolean {
  return ({ endTime, startTime }) => !time || !(endTime ?? startTime) || (endTime ?? startTime) > time
}

function readFilter(text: string | null): Record<string, unknown> {
  try {
    return JSON.parse(text || '{}') ?? {}
  } catch {
    return {}
  }
}

/** All attributes in the filter must match. Attributes that no row has are ignored. */
export function matching(filter: Record<string, unknown>, rows: Row[]): (row: Row) => boolean {
  const wanted = Object.entries(filter).filter(([attribute]) => rows.some(row => attributeOf(row, attribute) !== undefined))
  return row => wanted.every(([attribute, value]) => fits(attributeOf(row, attribute) ?? null, value, attribute))
}

/** Reads an attribute such as "bounty.category". The row may contain a bounty, or be the bounty itself. */
function attributeOf(row: Row, attribute: string): unknown {
  const walked = attribute.split('.').reduce<any>((value, key) => value?.[key], row)
  const last = attribute.slice(attribute.lastIndexOf('.') + 1)
  return walked !== undefined ? walked : last in row ? row[last] : row[`is_${last}`]
}

function fits(value: unknown, wanted: unknown, attribute: string): boolean {
  if (wanted === null || wanted === false || wanted === '') return true
  if (wanted === true) return Boolean(value)
  if (Array.isArray(wanted)) {
    if (!wanted.length) return true
    const isRange = typeof value === 'number' && wanted.length === 2 && !/(^|_)id$/.test(attribute)
    if (isRange) return between(value, wanted[0], wanted[1])
    return wanted.some(one => sameOrHolds(value, one))
  }
  if (typeof wanted === 'object') {
    const { min, max } = wanted as { min?: unknown; max?: unknown }
    return between(value, min, max)
  }
  if (typeof wanted === 'number') return sameOrHolds(value, wanted)
  return plainText(value).includes(String(wanted).toLowerCase())
}

const between = (value: unknown, min: unknown, max: unknown) =>
  (min == null || min === '' || compare(value, min) >= 0) && (max == null || max === '' || compare(value, max) <= 0)

function sameOrHolds(value: unknown, wanted: unknown): boolean {
  if (Array.isArray(value)) return value.some(entry => sameOrHolds(entry, wanted))
  if (value && typeof value === 'object') return Object.values(value).some(entry => String(entry) === String(wanted))
  return String(value) === String(wanted)
}

const plainText = (value: unknown) => (typeof value === 'string' ? value : JSON.stringify(value ?? '')).toLowerCase()

function containing(query: string | null): (row: Row) => boolean {
  const wanted = query?.trim().toLowerCase()
  if (!wanted) return () => true
  return row => Object.values(row).some(value => typeof value === 'string' && value.toLowerCase().includes(wanted))
}

/** "-created" sorts newest first. Several attributes are separated by commas. Unknown ones are ignored. */
export function inOrder(rows: Row[], ordering: string | null): Row[] {
  const keys = (ordering ?? '').split(',').filter(Boolean)
  return [...rows].sort((a, b) => {
    for (const key of keys) {
      const attribute = key.replace(/^-/, '')
      const difference = compare(attributeOf(a, attribute), attributeOf(b, attribute))
      if (difference) return key.startsWith('-') ? -difference : difference
    }
    return 0
  })
}

function compare(a: unknown, b: unknown): number {
  if (a == null || b == null) return a == null ? (b == null ? 0 : -1) : 1
  const [x, y] = [Number(a), Number(b)]
  if (!Number.isNaN(x) && !Number.isNaN(y)) return x - y
  return String(a).localeCompare(String(b), 'de')
}
