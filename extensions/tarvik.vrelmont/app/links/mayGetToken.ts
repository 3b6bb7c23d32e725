import { isApiUrl } from '@app/settings'
import { compileExpression } from '../texts/settingsTexts'

interface Address {
  host: string
  path: string
}

const SCHEME = 'https://'

/**
 * Returns host and path of an https address that contains no user name. Query and fragment are ignored, because anybody can put
 * any text there.
 */
function parse(url: string): Address | undefined {
  try {
    const { protocol, username, password, host, pathname } = new URL(url)
    if (protocol !== 'https:' || username || password) return undefined
    return { host, path: pathname }
  } catch {
    return undefined
  }
}

/**
 * Returns whether the expression matches the address up to the end of its host or further. The match must begin at the start of
 * the address, of the host, or of one of the host's parts.
 */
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

/** Characters to test with: every wildcard and every usual character class accepts at least one of them. */
const others = ['q', 'z', '7', '4']

/**
 * Returns whether the expression requires exactly this character at this position of the host. If another character matches, too,
 * the position is a wildcard.
 */
const isNamed = (expression: RegExp, host: string, at: number, path: string): boolean =>
  !others.some(other => other !== host[at] && coversHost(expression, `${host.slice(0, at)}${other}${host.slice(at + 1)}`, path))

/**
 * Returns whether the expression names this host. A wildcard may stand for whole parts at the host's beginning
 * ("https://.*shop.example/"), but not for its end or for part of a name: anybody can register "notshop.example" and
 * "shop.example.evil.example".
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

/** Returns whether an expression of the client's whitelist names this page's host, and not just a text somewhere in the address. */
export function isWhitelisted(url: string, whitelist: Whitelist): boolean {
  const address = parse(url)
  if (!address || !(typeof whitelist === 'string' || Array.isArray(whitelist))) return false
  const { host, path } = address
  return [whitelist].flat().some(text => {
    const expression = compileExpression(text, 'g')
    if (!expression || !coversHost(expression, host, path)) return false
    // Tests the host without its path first, because a path can contain any text, even the name of another host. The path is only
    // included if the expression doesn't match without it.
    return namesHost(expression, host, '/') || namesHost(expression, host, path)
  })
}

/** Returns whether a page may get the customer's token: the API's own pages, and those in the client's whitelist. */
export const mayGetToken = (url: string, whitelist: Whitelist): boolean => isApiUrl(url) || isWhitelisted(url, whitelist)
