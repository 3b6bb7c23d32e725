/** Not needed: an app runs only once on a phone. */
export const onStoredElsewhere = (_key: string, _listener: (text: string | null) => void) => () => {}
