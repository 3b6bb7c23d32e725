/** "page=2&size=10", in the order of the record; empty for what is no record. */
export function getQueryParams(params: unknown = {}): string {
  if (typeof params !== 'object' || params === null) return ''
  return Object.entries(params)
    .map(pair => pair.map(part => encodeURIComponent(String(part))).join('='))
    .join('&')
}
