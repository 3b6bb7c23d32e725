/**
 * Parses JSON. Members that are null become undefined, so that default values apply. They aren't deleted, so that they override
 * older values in a merge.
 */
export const readJson = (text: string): unknown => withoutNulls(JSON.parse(text))

/** Inside these members, null is kept, because it has a meaning. In a style, for example, it removes a border. */
const keepsNullInside = /^(custom_fields|choices|\$load)$|style$/i

function withoutNulls(value: unknown): unknown {
  if (Array.isArray(value)) value.forEach(withoutNulls)
  else if (typeof value === 'object' && value !== null) {
    const record = value as Record<string, unknown>
    for (const key of Object.keys(record)) {
      if (record[key] === null) record[key] = undefined
      else if (!keepsNullInside.test(key)) withoutNulls(record[key])
    }
  }
  return value
}

/** Writes JSON for the client's web pages, which expect null for missing values. */
export const writeJson = (value: unknown): string => JSON.stringify(value, (_, inner) => inner ?? null)
