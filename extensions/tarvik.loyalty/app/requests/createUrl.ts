/** The address with these parameters as its only query. */
export function createUrl(address: string, params: Record<string, unknown>): string {
  const given = Object.entries(params).filter(([, value]) => value !== undefined && value !== null)
  const query = new URLSearchParams(given.map(([name, value]) => [name, String(value)])).toString()
  const base = address.split(/[?#]/)[0]
  return query ? `${base}?${query}` : base!
}
