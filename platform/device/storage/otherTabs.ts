/** Tells what another tab of the browser has made of an entry; nothing for one that it has removed. The result ends it. */
export function onStoredElsewhere(key: string, listener: (text: string | null) => void): () => void {
  const hear = (event: StorageEvent) => {
    // Without a key everything was removed.
    if (event.key === key || event.key === null) listener(event.newValue)
  }
  window.addEventListener('storage', hear)
  return () => window.removeEventListener('storage', hear)
}
