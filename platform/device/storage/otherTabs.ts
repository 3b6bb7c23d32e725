/**
 * Calls the listener when another browser tab changes an entry, with null if it was removed. Returns a function that removes the
 * listener.
 */
export function onStoredElsewhere(key: string, listener: (text: string | null) => void): () => void {
  const hear = (event: StorageEvent) => {
    // The key is null if all entries were removed.
    if (event.key === key || event.key === null) listener(event.newValue)
  }
  window.addEventListener('storage', hear)
  return () => window.removeEventListener('storage', hear)
}
