import { dialledNumber } from '@app/device/links'

export interface TextLink {
  kind: 'web' | 'email' | 'phone'
  address: string
}

interface TextPart {
  text: string
  link?: TextLink
}

const web = String.raw`https?:\/\/[^\s<>"]+|www\.[^\s<>"]+`
const email = String.raw`${notAfter('\\w.+-')}[\w.+-]+@[\w-]+(?:\.[\w-]+)+`
// Phone numbers must begin with "+" or "0", because dates, prices and voucher codes look similar.
const phone = String.raw`${notAfter('\\w.,/-')}(?:\+|0)\d[\d ()/-]{5,}\d(?![\w.,]?\d)`
const links = new RegExp(`(${web})|(${email})|(${phone})`, 'gi')

/** Returns '' for Safari before 16.4, which can't look behind. There, a link may also begin inside a word. */
function notAfter(characters: string): string {
  try {
    return new RegExp(`(?<![${characters}])`).source
  } catch {
    return ''
  }
}

/**
 * Removes punctuation at the end: it belongs to the sentence. A closing bracket stays if the address contains the opening one.
 */
function withoutPunctuation(address: string): string {
  const endings = `.,;:!?'"“”‘’«»${address.includes('(') ? '' : ')'}`
  let end = address.length
  while (endings.includes(address.charAt(end - 1))) end--
  return address.slice(0, end)
}

function toLink([match, isWeb, isEmail]: RegExpMatchArray): { shown: string; link: TextLink } {
  if (isWeb) {
    const shown = withoutPunctuation(match)
    return { shown, link: { kind: 'web', address: /^https?:/i.test(shown) ? shown : `https://${shown}` } }
  }
  if (isEmail) return { shown: match, link: { kind: 'email', address: `mailto:${match}` } }
  return { shown: match, link: { kind: 'phone', address: `tel:${dialledNumber(match)}` } }
}

const shorten = (text: string, length: number) => (text.length > length ? `${text.slice(0, length)}...` : text)

/** Splits a text into words and links. The visible text of a long link is shortened. */
export function splitTextLinks(text: string, maxLinkLength = Number.POSITIVE_INFINITY): TextPart[] {
  const parts: TextPart[] = []
  let end = 0
  for (const match of text.matchAll(links)) {
    const { shown, link } = toLink(match)
    if (match.index > end) parts.push({ text: text.slice(end, match.index) })
    parts.push({ text: shorten(shown, maxLinkLength), link })
    end = match.index + shown.length
  }
  if (end < text.length) parts.push({ text: text.slice(end) })
  return parts
}
