/** Milliseconds that the service of another maker gets for what it does by itself. */
export const ANSWER_TIME = 30_000

/** While its own screen is open the customer may have to look for his password. */
export const DIALOG_TIME = 180_000
