/** Adds the address to the text, unless the text already contains it. Some apps can only receive a text. */
export function joinAddress(message = '', url = ''): string {
  if (message.includes(url)) return message
  return message ? `${message} ${url}` : url
}
