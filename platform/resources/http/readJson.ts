/**
 * Parses JSON from a server, or JSON stored by an earlier release. Changes null members of records to undefined, because servers
 * write null for missing values, but JavaScript's default values only apply to undefined. The members still exist, so that they
 * override older values when a newer response is merged into an older one.
 */
export const readJson = (text: string): unknown => withoutNulls(JSON.parse(text))

/**
 * Names of members inside which null is kept, because it has a meaning there: a customer's answer, an option to choose, the
 * status of stored data, or a style that removes a border or background.
 */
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

/** Writes JSON for the client's web pages. They expect null for missing values, as the server writes them. */
export const writeJson = (value: unknown): string => JSON.stringify(value, (_, inner) => inner ?? null)
