/** Adds the address to the text, unless the text already contains it. Some apps can only receive a text. */
export function joinAddress(message = '', url = ''): string {
  if (message.includes(url)) return message
  return message ? `${message} ${url}` : url
}

/**
 * Returns whether an address is shared as a part of its text. If it were separate, and the customer copied both, many apps would
 * only paste the text. Pictures from web pages have a "data:" address, which would be useless in a text.
 */
export const belongsInText = (message?: string, url = ''): boolean => Boolean(message) && /^https?:/i.test(url)
