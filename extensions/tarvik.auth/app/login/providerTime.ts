/** Time limit in ms for requests to another service, such as Facebook. */
export const ANSWER_TIME = 30_000

/** Time limit in ms while the service shows its own screen: customers may have to look up their password. */
export const DIALOG_TIME = 180_000
