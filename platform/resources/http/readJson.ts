/**
 * Parses JSON from a server, or stored by an earlier release. Servers write null for missing values, but JavaScript's default
 * values only apply to `undefined`. So null members of records become undefined. Their keys stay, so that a newer answer still
 * overrides an older value when the two are merged.
 */
export const readJson = (text: string): unknown => withoutNulls(JSON.parse(text))

/**
 * Null has a meaning inside these members: a customer's answer, an option to choose, the status of a stored load, or a style that
 * removes a border or background of the app's own style.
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

/** Writes JSON for web pages of the client, which expect null for missing values, as the server sends it. */
export const writeJson = (value: unknown): string => JSON.stringify(value, (_, inner) => inner ?? null)
