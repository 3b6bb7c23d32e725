/** Time limit in ms for requests to a sign-in service, such as Facebook. */
export const ANSWER_TIME = 30_000

/** Time limit in ms while a sign-in service shows its own screen. Customers may have to look up their password there. */
export const DIALOG_TIME = 180_000
