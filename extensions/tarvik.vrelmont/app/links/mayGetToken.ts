import { isApiUrl } from '@app/settings'
import { compileExpression } from '../texts/settingsTexts'
import type { AddressSource } from './fromOutside'

interface Address {
  host: string
  path: string
}

const SCHEME = 'https://'

/**
 * Matches "..%2F" and the like. The URL parser keeps them, but servers may decode them, and answer with a page of another folder.
 * Also matches a dot before a placeholder: if its value is empty, ".{{placeholder}}." becomes "..". Only the language is never empty.
 */
const parentFolder = /(\.|%2e)(\.|%2e|%7b%7b(?!languageCode%7d%7d))/i

/**
 * Returns host and path of an https address that contains no user name. Query and fragment are ignored, because anybody can put
 * any text there.
 */
function parse(url: string): Address | undefined {
  try {
    const { protocol, username, password, host, pathname } = new URL(url)
    if (protocol !== 'https:' || username || password || parentFolder.test(pathname)) return undefined
    // Others in the same network can read the host, so it must not contain the token.
    if (/externaltoken/i.test(host)) return undefined
    return { host, path: pathname }
  } catch {
    return undefined
  }
}

/**
 * Returns whether the expression matches the host or one of its parent domains: "shop.example" matches "www.shop.example", but
 * neither "notshop.example" nor "shop.example.evil.example".
 */
function matchesHost(expression: RegExp, host: string, path: string): boolean {
  const address = SCHEME + host + path
  const hostEnd = SCHEME.length + host.length
  expression.lastIndex = 0
  for (let match = expression.exec(address); match; match = expression.exec(address)) {
    const { index } = match
    const startsAtHostPart = index === 0 || index === SCHEME.length || (index > SCHEME.length && address[index - 1] === '.')
    if (startsAtHostPart && index < hostEnd && index + match[0].length >= hostEnd) return true
    expression.lastIndex = index + 1
  }
  return false
}

/** Test characters for finding wildcards. Every usual wildcard, such as "." or "[a-z]", matches one of them. */
const testCharacters = ['q', 'z', '7', '4']

/** Returns whether the expression would also match with another character at this position of the host. */
const isWildcard = (expression: RegExp, host: string, at: number, path: string): boolean =>
  testCharacters.some(
    character => character !== host[at] && matchesHost(expression, `${host.slice(0, at)}${character}${host.slice(at + 1)}`, path),
  )

/**
 * Returns whether the expression names this host. Wildcards may only stand for subdomains: "https://.*shop.example/" must not
 * allow "notshop.example", a domain that anybody can register.
 */
function namesHost(expression: RegExp, host: string, path: string): boolean {
  if (!matchesHost(expression, host, path)) return false
  const isFree = (at: number) => host[at] !== '.' && isWildcard(expression, host, at, path)
  let nameStart = host.length
  while (nameStart > 0 && !isFree(nameStart - 1)) nameStart--
  if (nameStart === 0) return true
  const [before, ...parts] = host.slice(nameStart).split('.')
  const subdomains = [...host.slice(0, nameStart)]
  return before === '' && parts.length > 1 && subdomains.every((character, at) => character === '.' || isFree(at))
}

export type Whitelist = string | string[] | undefined

/** Returns whether the page's host is on the client's whitelist. A match in the path alone doesn't count. */
export function isWhitelisted(url: string, whitelist: Whitelist): boolean {
  const address = parse(url)
  if (!address || !(typeof whitelist === 'string' || Array.isArray(whitelist))) return false
  const { host, path } = address
  return [whitelist].flat().some(text => {
    const expression = compileExpression(text, 'g')
    if (!expression || !matchesHost(expression, host, path)) return false
    // Some expressions only match with the path. Others fail with it, if the path repeats the host.
    return namesHost(expression, host, '/') || namesHost(expression, host, path)
  })
}

/**
 * Returns whether a page may get the customer's token. The API's own pages may if they are linked in the client's texts. In links
 * from anybody, only whitelisted pages may: files that other customers have uploaded are on the API's host, too, and can contain
 * scripts.
 */
export const mayGetToken = (url: string, whitelist: Whitelist, source: AddressSource = 'anybody'): boolean =>
  isWhitelisted(url, whitelist) || (source === 'texts' && isApiUrl(url))
