/** A text that nobody has translated yet: customers read it in the client's first language. The translation takes the place of the whole call. */
export const toTranslate = (_text: string | object): undefined => undefined
