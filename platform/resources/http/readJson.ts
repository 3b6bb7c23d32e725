/**
 * Reads what a server has sent, now or to an earlier release that has stored it. Servers write null for what isn't there, and
 * default values hold for `undefined` alone: so members of records that are null become undefined. Their keys stay: a newer
 * answer still overrides an older value.
 */
export const readJson = (text: string): unknown => withoutNulls(JSON.parse(text))

/** There null says something: it is one of the customer's answers, one that he may choose, or the status of a stored load. */
const speaking = ['custom_fields', 'choices', '$load']

function withoutNulls(value: unknown): unknown {
  if (Array.isArray(value)) value.forEach(withoutNulls)
  else if (typeof value === 'object' && value !== null) {
    const record = value as Record<string, unknown>
    for (const key of Object.keys(record)) {
      if (record[key] === null) record[key] = undefined
      else if (!speaking.includes(key)) withoutNulls(record[key])
    }
  }
  return value
}
