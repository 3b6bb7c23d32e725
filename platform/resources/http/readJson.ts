/**
 * Reads what a server has sent, now or to an earlier release that has stored it. Servers write null for what isn't there, and
 * default values hold for `undefined` alone: so members of records that are null become undefined. Their keys stay: a newer
 * answer still overrides an older value.
 */
export const readJson = (text: string): unknown => withoutNulls(JSON.parse(text))

/**
 * There null says something: it is one of the customer's answers, one that he may choose, the status of a stored load, or takes a
 * border or a ground away from what the app's own style has.
 */
const speaking = /^(custom_fields|choices|\$load)$|style$/i

function withoutNulls(value: unknown): unknown {
  if (Array.isArray(value)) value.forEach(withoutNulls)
  else if (typeof value === 'object' && value !== null) {
    const record = value as Record<string, unknown>
    for (const key of Object.keys(record)) {
      if (record[key] === null) record[key] = undefined
      else if (!speaking.test(key)) withoutNulls(record[key])
    }
  }
  return value
}

/** For web pages, which are written for what the server says: what holds nothing is null there again. */
export const writeJson = (value: unknown): string => JSON.stringify(value, (_, inner) => inner ?? null)
