import { isRecord } from '@app/resources'
import { t } from 'brivola.application/app/texts'

/** The server's messages about a field. `null` stands for a message in an unknown format. */
type Texts = (string | null)[]

/**
 * Returns whether a value is an error code, such as "INVALID" or "not_found": a single word in which all letters are small, or all
 * are capitals.
 */
const isCode = (value: unknown): boolean => typeof value === 'string' && /^([a-z\d._-]+|[A-Z\d._-]+)$/.test(value)

/** Returns whether a value is a text for customers. Some servers send an error code instead. */
export const isText = (value: unknown): value is string => typeof value === 'string' && !isCode(value)

const textsInside = (value: unknown): Texts =>
  Array.isArray(value) || typeof value === 'string' ? [value].flat().filter(isText) : [null]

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

/**
 * Some forms have a field "message" or "code". Messages about it are a list, but the message or code of the whole request is a text.
 * Some servers also send that code as a list.
 */
const isField = ([name, messages]: [string, unknown]): boolean =>
  !technical.includes(name) || (['code', 'message'].includes(name) && Array.isArray(messages) && messages.every(isText))

/** Joins the server's messages about all fields into one text. Returns an empty string if a message has an unknown format. */
export function fieldErrors(data: unknown): string {
  if (typeof data === 'string') return isText(data) ? data : ''
  const fields = Object.entries(data ?? {}).filter(isField)
  const texts = fields.flatMap(([, messages]) => textsOfField(messages))
  if (!texts.includes(null)) return texts.map(text => ` ${text}`).join('')
  console.debug('failed to get error message from http response. Return unexpected error message')
  return ''
}

/**
 * Returns the server's messages by the field's name. The parts of an address count as separate fields. If the server only has an
 * error code for a field, its message is a text of the app.
 */
export function messagesByField(data: unknown): Record<string, string> {
  if (!isRecord(data)) return {}
  const fields = Object.entries(data).filter(isField)
  return Object.assign(
    {},
    ...fields.map(([name, messages]) => {
      const list = Array.isArray(messages) ? messages : [messages]
      const text = list.filter(isText).join(' ')
      const isRefused = text || (Array.isArray(messages) && list.some(isCode))
      return { ...(isRefused && { [name]: text || t('fieldRefused') }), ...Object.assign({}, ...list.map(messagesByField)) }
    }),
  )
}
