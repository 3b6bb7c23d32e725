/** The server's messages about a field. `null` stands for a message in an unknown format. */
type Texts = (string | null)[]

/** Returns whether a value is a text for customers. Some servers send a code, such as "INVALID_CHOICE", instead. */
const isText = (value: unknown): value is string => typeof value === 'string' && !/^[A-Z]+(_[A-Z]+)+$/.test(value)

function textsInside(value: unknown): Texts {
  if (Array.isArray(value)) return value.filter(isText)
  return isText(value) ? [value] : [null]
}

/**
 * Returns the texts in the server's message about a field. The message is usually a string. For fields with several parts, such
 * as an address, it is a record with strings for each part.
 */
function textsOfMessage(message: unknown): Texts {
  if (isText(message)) return [message]
  if (message === null) return [null]
  return typeof message === 'object' ? Object.values(message).flatMap(textsInside) : []
}

const textsOfField = (messages: unknown): Texts =>
  Array.isArray(messages) ? messages.flatMap(textsOfMessage) : textsInside(messages)

/** Keys in the server's response that aren't names of fields. */
const technical = ['code', 'detail', 'error', 'errors', 'message', 'status_code', 'success']

/** An error code, such as "INVALID", has no blanks, and no punctuation at its end. */
const isErrorCode = (message: unknown): boolean => !isText(message) || /^[\w.-]*\w$/.test(message)

/**
 * Some forms have a field "message" or "code". Messages about it are a list, but the message or code of the whole request is a text.
 * Some servers also send that code as a list.
 */
function isField([name, messages]: [string, unknown]): boolean {
  if (!technical.includes(name)) return true
  return Array.isArray(messages) && (name === 'message' || (name === 'code' && !messages.some(isErrorCode)))
}

/** Joins the server's messages about all fields into one text. Returns an empty string if a message has an unknown format. */
export function fieldErrors(data: unknown): string {
  if (typeof data === 'string') return isText(data) ? data : ''
  const fields = Object.entries(data ?? {}).filter(isField)
  const texts = fields.flatMap(([, messages]) => textsOfField(messages))
  if (!texts.includes(null)) return texts.map(text => ` ${text}`).join('')
  console.debug('failed to get error message from http response. Return unexpected error message')
  return ''
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** Returns the server's messages by the field's name. The parts of an address count as separate fields. */
export function messagesByField(data: unknown): Record<string, string> {
  if (!isRecord(data)) return {}
  const fields = Object.entries(data).filter(isField)
  return Object.assign(
    {},
    ...fields.map(([name, messages]) => {
      const list = Array.isArray(messages) ? messages : [messages]
      const text = list.filter(isText).join(' ')
      return { ...(text && { [name]: text }), ...Object.assign({}, ...list.map(messagesByField)) }
    }),
  )
}
