type Found = (string | null)[]
const isText = (value: unknown): value is string => typeof value === 'string'

/** Returns the texts in a value, which is a text or a list of texts. Returns `[null]` for any other value. */
function textsInside(value: unknown): Found {
  if (Array.isArray(value)) return value.filter(isText)
  return isText(value) ? [value] : [null]
}

/**
 * Returns the texts in a remark, which is what the server says about one field. It is a text, or for fields such as an address a
 * record with texts for each part.
 */
function textsOfRemark(remark: unknown): Found {
  if (isText(remark)) return [remark]
  if (remark === null) return [null]
  return typeof remark === 'object' ? Object.values(remark).flatMap(textsInside) : []
}

const textsOfField = (remarks: unknown): Found => (Array.isArray(remarks) ? remarks.flatMap(textsOfRemark) : textsInside(remarks))

/** Keys in the server's response that aren't names of fields. Their values are not meant for customers. */
const technical = ['code', 'detail', 'error', 'errors', 'message', 'status_code', 'success']

/** Joins what the server says about single fields into one text. Returns an empty text if any part has an unknown form. */
export function fieldErrors(data: unknown): string {
  if (isText(data)) return data
  const fields = Object.entries(data ?? {}).filter(([name]) => !technical.includes(name))
  const texts = fields.flatMap(([, remarks]) => textsOfField(remarks))
  if (!texts.includes(null)) return texts.map(text => ` ${text}`).join('')
  console.debug('failed to get error message from http response. Return unexpected error message')
  return ''
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** Returns what the server says about each field, by the field's name. The parts of an address count as fields of their own. */
export function remarksByField(data: unknown): Record<string, string> {
  if (!isRecord(data)) return {}
  const found = Object.entries(data).filter(([name]) => !technical.includes(name))
  return Object.assign(
    {},
    ...found.map(([name, remarks]) => {
      const list = Array.isArray(remarks) ? remarks : [remarks]
      const text = list.filter(isText).join(' ')
      return { ...(text && { [name]: text }), ...Object.assign({}, ...list.map(remarksByField)) }
    }),
  )
}
