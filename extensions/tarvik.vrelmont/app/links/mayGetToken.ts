import { isApiUrl } from '@app/settings'
import { compileExpression } from '../texts/settingsTexts'

interface Address {
  host: string
  path: string
}

const SCHEME = 'https://'

/** Only https, without a login in it. Query and fragment may hold anything and say nothing. */
function parse(url: string): Address | undefined {
  try {
    const { protocol, username, password, host, pathname } = new URL(url)
    if (protocol !== 'https:' || username || password) return undefined
    return { host, path: pathname }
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

/** One of them is met by every wildcard and every usual class of characters. */
const others = ['q', 'z', '7', '4']

/** Whether the expression means this very character of the host. Any other one would do where a wildcard stands. */
const isNamed = (expression: RegExp, host: string, at: number, path: string): boolean =>
  !others.some(other => other !== host[at] && coversHost(expression, `${host.slice(0, at)}${other}${host.slice(at + 1)}`, path))

/**
 * A wildcard may stand for whole parts at the beginning of the host ("https://.*shop.example/"), never for its end or
 * for a piece of a name: anybody can register "notshop.example" and "shop.example.evil.example".
 */
function namesHost(expression: RegExp, host: string, path: string): boolean {
  if (!coversHost(expression, host, path)) return false
  const isFree = (at: number) => host[at] !== '.' && !isNamed(expression, host, at, path)
  let begin = host.length
  while (begin > 0 && !isFree(begin - 1)) begin--
  if (begin === 0) return true
  const [before, ...named] = host.slice(begin).split('.')
  return before === '' && named.length > 1 && [...host.slice(0, begin)].every((character, at) => character === '.' || isFree(at))
}

export type Whitelist = string | string[] | undefined

/** Whether an expression of the client's whitelist means this very host, not just a text somewhere in the address. */
export function isWhitelisted(url: string, whitelist: Whitelist): boolean {
  const address = parse(url)
  if (!address || !(typeof whitelist === 'string' || Array.isArray(whitelist))) return false
  const { host, path } = address
  return [whitelist].flat().some(text => {
    const expression = compileExpression(text, 'g')
    if (!expression || !coversHost(expression, host, path)) return false
    // The path may hold anything, the host's own name too: it counts only where the expression asks for one.
    return namesHost(expression, host, '/') || namesHost(expression, host, path)
  })
}

/** The one test of who may learn the customer's token: the API, and whom the client's settings name. */
export const mayGetToken = (url: string, whitelist: Whitelist): boolean => isApiUrl(url) || isWhitelisted(url, whitelist)
