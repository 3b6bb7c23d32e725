type Found = (string | null)[]
const isText = (value: unknown): value is string => typeof value === 'string'

/** A value inside a remark: a text, or a list with texts among others. `null` stands for what nobody can read. */
function textsInside(value: unknown): Found {
  if (Array.isArray(value)) return value.filter(isText)
  return isText(value) ? [value] : [null]
}

/** A remark is a text, or a record of texts for the parts of the field, such as those of an address. */
function textsOfRemark(remark: unknown): Found {
  if (isText(remark)) return [remark]
  if (remark === null) return [null]
  return typeof remark === 'object' ? Object.values(remark).flatMap(textsInside) : []
}

const textsOfField = (remarks: unknown): Found => (Array.isArray(remarks) ? remarks.flatMap(textsOfRemark) : textsInside(remarks))

/** Not about a field, and not for customers. */
const technical = ['code', 'detail', 'error', 'errors', 'message', 'status_code', 'success']

/** The server's remarks about single fields, a blank before each; empty when one of them is in a form of its own. */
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

/** The same remarks by the name of the field they are about, parts of an address by their own. To mark them in a form. */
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
