const linkFields = ['data', 'invite_code']

/** Splits the part of an address after "#", which may have a query of its own: "#/start?data=…". */
function splitFragment({ hash }: URL): [path: string, query: URLSearchParams] {
  const [path, ...query] = hash.split('?')
  return [path, new URLSearchParams(query.join('?'))]
}

const holdsLink = (query: URLSearchParams) => linkFields.some(field => query.get(field))

/** If the app was opened by a link, returns that link, with the client's own domain. Otherwise returns null. */
export function linkInAddress(address: string, ownDomain: string): string | null {
  const url = new URL(address)
  if (!holdsLink(url.searchParams) && !holdsLink(splitFragment(url)[1])) return null
  return `https://${ownDomain}${url.pathname}${url.search}${url.hash}`
}

export function addressWithoutLink(address: string): string {
  const url = new URL(address)
  const [path, query] = splitFragment(url)
  if (!holdsLink(url.searchParams) && !holdsLink(query)) return address
  for (const field of linkFields) {
    url.searchParams.delete(field)
    query.delete(field)
  }
  url.hash = [path, query.toString()].filter(Boolean).join('?')
  return url.href
}
