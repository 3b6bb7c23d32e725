import type { AnyValue } from '@app/resources'

type User = Record<string, unknown>

/** Decodes the braces of placeholders, because some addresses in the settings contain them as "%7B%7B". */
export const withBraces = (url: string) => url.replace(/%7B%7B(.*?)%7D%7D/gi, (_, name) => `{{${name}}}`)

/** Returns a field of the customer's profile, such as "address.city". Ignores inherited properties such as "constructor". */
const read = (user: unknown, name: string): unknown =>
  name
    .split('.')
    .reduce<AnyValue>(
      (value, key) => (typeof value === 'object' && value && Object.hasOwn(value, key) ? value[key] : undefined),
      user,
    )

const isPlain = (value: unknown) => ['string', 'number', 'boolean'].includes(typeof value)
const encode = (value: unknown) => encodeURIComponent(String(value))

/** Returns the names of all placeholders in a text, for example "email" for "{{email}}". */
export const parseGenericValues = (text?: string | null): string[] | undefined =>
  text == null ? undefined : [...text.matchAll(/([^{]+?)\}\}/g)].map(([, name]) => name!)

function partsOf(url: string): { path: string; query: string } {
  const [, path = '', query = ''] = url.match(/^(?:[a-z][a-z\d+.-]*:)?(?:\/\/[^/?#]*)?([^?#]*)(?:\?([^#]*))?/i) ?? []
  return { path, query }
}

/**
 * Fills the placeholders in an address with the customer's data. A placeholder without a value is removed from the path,
 * together with the slash before it. In the query, it becomes "null".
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

/** Returns whether an address begins with "http:" or "https:". Returns false if it begins with a placeholder. */
export const isAddress = (url: string): boolean => /^https?:./i.test(url)

/** Returns whether an address leads to a PDF. Only ".pdf" in the path or query counts, not in the name of the host. */
export function isPdf(url: unknown): url is string {
  if (typeof url !== 'string') return false
  const { path, query } = partsOf(url)
  return path.includes('.pdf') || query.includes('.pdf')
}
