import { isApiUrl } from '@app/client'
import { compileExpression } from '../texts/settingsTexts'

interface Address {
  origin: string
  host: string
  path: string
}

const SCHEME = 'https://'
const ANOTHER_HOST = 'another.invalid'

/** Only https, without a login in it. Query and fragment may hold anything and say nothing. */
function parse(url: string): Address | undefined {
  try {
    const { protocol, username, password, host, pathname, origin } = new URL(url)
    if (protocol !== 'https:' || username || password) return undefined
    return { origin, host, path: pathname }
  } catch {
    return undefined
  }
}

/** A match counts when it begins with the address, its host or a part of the host, and covers the host to its end. */
function coversHost(expression: RegExp, host: string, path: string): boolean {
  const address = SCHEME + host + path
  const hostEnd = SCHEME.length + host.length
  expression.lastIndex = 0
  for (let match = expression.exec(address); match; match = expression.exec(address)) {
    const { index } = match
    const beginsWell = index === 0 || index === SCHEME.length || (index > SCHEME.length && address[index - 1] === '.')
    if (beginsWell && index < hostEnd && index + match[0].length >= hostEnd) return true
    expression.lastIndex = index + 1
  }
  return false
}

export type Whitelist = string | string[] | undefined

/** Whether an expression of the client's whitelist means this very host, not just a text somewhere in the address. */
export function isWhitelisted(url: string, whitelist: Whitelist): boolean {
  const address = parse(url)
  if (!address || !(typeof whitelist === 'string' || Array.isArray(whitelist))) return false
  return [whitelist].flat().some(text => {
    const expression = compileExpression(text, 'g')
    if (!expression) return false
    const { host, path } = address
    return coversHost(expression, host, path) && !coversHost(expression, ANOTHER_HOST, path)
  })
}

/** The one test of who may learn the customer's token: the API, and whom the client's settings name. */
export const mayGetToken = (url: string, whitelist: Whitelist): boolean => isApiUrl(url) || isWhitelisted(url, whitelist)
