/** Runs a task when the browser is idle, at the latest after half a second. Returns a function that cancels it. */
export function afterInteractions(task: () => void): () => void {
  if (typeof requestIdleCallback !== 'function') {
    const timer = setTimeout(task, 50)
    return () => clearTimeout(timer)
  }
  const request = requestIdleCallback(() => task(), { timeout: 500 })
  return () => cancelIdleCallback(request)
}
