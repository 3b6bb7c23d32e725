/**
 * Calls the listener when another browser tab has changed an entry, with its new text, or null if it was removed. Returns a
 * function that removes the listener.
 */
export function onStoredElsewhere(key: string, listener: (text: string | null) => void): () => void {
  const handleChange = (event: StorageEvent) => {
    // If the other tab has removed all entries, the event's key is null.
    if (event.key === key || event.key === null) listener(event.newValue)
  }
  window.addEventListener('storage', handleChange)
  return () => window.removeEventListener('storage', handleChange)
}
