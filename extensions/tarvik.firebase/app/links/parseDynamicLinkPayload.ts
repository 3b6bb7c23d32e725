import { isRecord, kindOf } from '@app/resources'

/** Returns the parameter `data` from a link's query, or from a query in its fragment, such as "#/start?data=…". */
function readData(link: string): string | null {
  const { searchParams, hash } = new URL(link)
  if (searchParams.has('data')) return searchParams.get('data')
  return new URLSearchParams(hash.split('?').slice(1).join('?')).get('data')
}

const base64 = /^[a-z0-9+/=]+$/i

const decodeBase64 = (text: string): string =>
  decodeURIComponent(Array.from(atob(text), byte => `%${byte.charCodeAt(0).toString(16).padStart(2, '0')}`).join(''))

/** Decodes base64. `URLSearchParams` turns each "+" into a space, so this is reversed first. */
function unpack(text: string): string {
  const packed = text.replaceAll(' ', '+')
  return base64.test(packed) ? decodeBase64(packed) : text
}

/** Returns a link's payload, or null if it has none or can't be parsed. */
export function parseDynamicLinkPayload(link: string): Record<string, unknown> | null {
  if (!link) return null
  try {
    const data = decodeURIComponent(readData(link) ?? '')
    const payload = data && JSON.parse(unpack(data))
    return isRecord(payload) ? payload : null
  } catch (error) {
    // Logs only the kind of the error, because the link may contain a login token.
    console.log('Error occurred while parsing dynamic link: -> ', kindOf(error))
    return null
  }
}
