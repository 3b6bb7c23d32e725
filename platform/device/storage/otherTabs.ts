import { storage } from '@app/device/storage'

/**
 * Calls the listener when another browser tab changes the entry `key`. The listener gets the new text, or null if the entry was
 * removed.
 */
export function onStoredElsewhere(key: string, listener: (text: string | null) => void): () => void {
  const handleChange = (event: StorageEvent) => {
    // If the other tab has removed all entries, the event's key is null.
    if (event.key === key || event.key === null) listener(event.newValue)
  }
  // After "back", browsers continue a page that they have kept in memory. It has missed all changes in the meantime.
  const catchUp = ({ persisted }: PageTransitionEvent) => {
    if (persisted) storage.getItem(key).then(listener, () => {})
  }
  window.addEventListener('storage', handleChange)
  window.addEventListener('pageshow', catchUp)
  return () => {
    window.removeEventListener('storage', handleChange)
    window.removeEventListener('pageshow', catchUp)
  }
}
