/** Where a text is all that can be shared, the address joins it, once. */
export function joinAddress(message = '', url = ''): string {
  if (message.includes(url)) return message
  return message ? `${message} ${url}` : url
}
