/**
 * Marks a text that isn't translated yet. Customers see it in the client's first language. Replace the whole call with the
 * translation.
 */
export const toTranslate = (_text: string | object): undefined => undefined
