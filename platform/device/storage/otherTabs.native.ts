/** Does nothing on phones, where no other browser tab can change the storage. */
export const onStoredElsewhere = (_key: string, _listener: (text: string | null) => void) => () => {}
