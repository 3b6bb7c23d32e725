import type { AnyValue } from '@app/resources'

type User = Record<string, unknown>

/** The settings may hold an address whose braces were encoded. */
export const withBraces = (url: string) => url.replace(/%7B%7B(.*?)%7D%7D/gi, (_, name) => `{{${name}}}`)

/** A field of the customer, "address.city" one of a record inside it; only own members count. */
const read = (user: unknown, name: string): unknown =>
  name
    .split('.')
    .reduce<AnyValue>(
      (value, key) => (typeof value === 'object' && value && Object.hasOwn(value, key) ? value[key] : undefined),
      user,
    )

const isPlain = (value: unknown) => ['string', 'number', 'boolean'].includes(typeof value)
const encode = (value: unknown) => encodeURIComponent(String(value))

/** The names of the placeholders in a text, "{{email}}" and the like. */
export const parseGenericValues = (text?: string | null): string[] | undefined =>
  text == null ? undefined : [...text.matchAll(/([^{]+?)\}\}/g)].map(([, name]) => name!)

function partsOf(url: string): { path: string; query: string } {
  const [, path = '', query = ''] = url.match(/^(?:[a-z][a-z\d+.-]*:)?(?:\/\/[^/?#]*)?([^?#]*)(?:\?([^#]*))?/i) ?? []
  return { path, query }
}

/**
 * The address with the customer's data in its placeholders. A part of the path without a value disappears with its slash,
 * a value of the query becomes "null".
 */
export function parseUrl(url: string, user: User = {}): string {
  const address = withBraces(url)
  const { path, query } = partsOf(address)
  let filled = address
  for (const name of parseGenericValues(path) ?? []) {
    const value = read(user, name)
    filled = filled.replace(`/{{${name}}}`, () => (isPlain(value) && value ? `/${encode(value)}` : ''))
  }
  for (const name of parseGenericValues(query) ?? []) {
    const value = read(user, name)
    filled = filled.replace(`{{${name}}}`, () => (isPlain(value) && value !== '' ? encode(value) : 'null'))
  }
  return filled
}

/** Whether an address names a page: "tel:1" and one that begins with a placeholder do not. */
export const isAddress = (url: string): boolean => /^https?:./i.test(url)

/** A file to show as such; the host's name says nothing. */
export function isPdf(url: unknown): url is string {
  if (typeof url !== 'string') return false
  const { path, query } = partsOf(url)
  return path.includes('.pdf') || query.includes('.pdf')
}
