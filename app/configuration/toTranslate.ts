/**
 * Marks a text that isn't translated yet. Customers see it in the client's first language, or in English. Replace the whole call
 * with the translation.
 */
export const toTranslate = (_text: string | object): undefined => undefined
