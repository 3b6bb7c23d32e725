/**
 * Calls the listener when another browser tab changes the entry `key`. The listener gets the new text, or null if the entry was
 * removed.
 */
export function onStoredElsewhere(key: string, listener: (text: string | null) => void): () => void {
  const handleChange = (event: StorageEvent) => {
    // If the other tab has removed all entries, the event's key is null.
    if (event.key === key || event.key === null) listener(event.newValue)
  }
  window.addEventListener('storage', handleChange)
  return () => window.removeEventListener('storage', handleChange)
}
