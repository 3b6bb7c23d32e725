/** An app on a phone runs once. */
export const onStoredElsewhere = (_key: string, _listener: (text: string | null) => void) => () => {}
