type Found = (string | null)[]
const isText = (value: unknown): value is string => typeof value === 'string'

/**
 * Returns the texts in a value, which is either a text or a list. `null` in the result means that the value has an unknown form.
 */
function textsInside(value: unknown): Found {
  if (Array.isArray(value)) return value.filter(isText)
  return isText(value) ? [value] : [null]
}

/**
 * Returns the texts of the server's remark on one field: a single text, or a record with a text for each part of the field, as
 * for an address.
 */
function textsOfRemark(remark: unknown): Found {
  if (isText(remark)) return [remark]
  if (remark === null) return [null]
  return typeof remark === 'object' ? Object.values(remark).flatMap(textsInside) : []
}

const textsOfField = (remarks: unknown): Found => (Array.isArray(remarks) ? remarks.flatMap(textsOfRemark) : textsInside(remarks))

/** Members of a response that aren't fields, and are not meant for customers. */
const technical = ['code', 'detail', 'error', 'errors', 'message', 'status_code', 'success']

/** Joins the server's remarks on single fields, each after a space. Returns an empty text if one of them has an unknown form. */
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

/** Returns the server's remarks by field, for marking them in a form. Parts of an address have entries of their own. */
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
